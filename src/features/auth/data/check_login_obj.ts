import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Reports a login to the backend, once per installation. The answer is not awaited. */
export function checkLoginObj(ref: Ref): void {
  ref
    .read(appHttpClientProvider)
    .post('check_login_obj/')
    .catch(() => {});
  AuthPrefsDataSource.setShouldCheckLoginObjects(ref);
}
