import { LoginMethodStorage } from '@/features/auth/data/login_method_storage';
import { useBuildContext } from '@/router';
import { SendPasswordResetEmailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { SettingsListItem } from '@/shared/presentation/settings_list_item';
import { useProviderRef } from '@/state/react';

/** Renders nothing for accounts that sign in with Google or Apple: they have no password. */
export function ChangePasswordItem() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { router } = useBuildContext();
  if (LoginMethodStorage.getLoginMethod(ref) !== 'email') return null;
  return (
    <SettingsListItem
      title={l10n.changePassword}
      onTap={() => void router.push(SendPasswordResetEmailRoute)}
    />
  );
}
