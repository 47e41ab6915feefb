import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Tells the backend, once for each installation, that somebody is in. Nobody waits for the answer. */
export function checkLoginObj(ref: Ref): void {
  ref
    .read(appHttpClientProvider)
    .post('check_login_obj/')
    .catch(() => {});
  AuthPrefsDataSource.setShouldCheckLoginObjects(ref);
}
