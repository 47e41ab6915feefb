import { BackpackIcon } from '@phosphor-icons/react/dist/csr/Backpack';
import { GearSixIcon } from '@phosphor-icons/react/dist/csr/GearSix';
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { ItemBagRoute, SettingsRoute } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { selectedNextTabStreamProvider } from '@/shared/services/tab_state';
import { useProviderRef, useWatch } from '@/state/react';
import { getMyProfile, myProfileNotifierProvider } from '../state/my_profile';
import { ProfileHead, ProfileHeadPlaceholder } from './profile_head';

/** The signed-in person's own page. */
export function NewMyUserPageScreen() {
  const context = useBuildContext();
  const l10n = useL10n();
  const user = useWatch(myProfileNotifierProvider);
  const { hasFailed, load } = useProfileLoading();
  const isLoaded = user.username !== '';
  return (
    <AppPage
      hasCards
      onRefresh={load}
      head={
        <AppBar
          title={isLoaded ? user.username : l10n.myPage}
          leading={false}
          actions={
            <>
              <AppIconButton
                icon={<BackpackIcon weight="bold" />}
                label={l10n.itemBag}
                onPressed={() => void context.router.push(ItemBagRoute)}
              />
              <AppIconButton
                icon={<GearSixIcon weight="bold" />}
                label={l10n.settings}
                onPressed={() => void context.router.push(SettingsRoute)}
              />
            </>
          }
        />
      }
    >
      {isLoaded && <ProfileHead user={user} />}
      {!isLoaded && !hasFailed && <ProfileHeadPlaceholder />}
      {!isLoaded && hasFailed && <AppErrorReloadWidget onReload={load} />}
    </AppPage>
  );
}

/** Loads the profile when the page is opened and whenever the person comes back to its tab. */
function useProfileLoading() {
  const ref = useProviderRef();
  const [hasFailed, setFailed] = useState(false);
  const load = async () => {
    const isIn = await getMyProfile(ref).then(
      () => true,
      () => false,
    );
    setFailed(!isIn);
  };
  useOnMount(() => void load());
  useStream(selectedNextTabStreamProvider, (tab) => {
    if (tab === 'NewMyUserRouterRoute') void load();
  });
  return { hasFailed, load };
}
