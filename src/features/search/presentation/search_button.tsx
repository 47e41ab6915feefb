/*
 * Renders an icon button that opens the first search page and reports this to the analytics.
 */
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import { useBuildContext } from '@/router';
import { SearchTopRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useProviderRef } from '@/state/react';

export function SearchButton() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { router } = useBuildContext();
  // The event is logged here and not by the page, so it counts presses of this button. Other ways
  // to the page have to log it themselves.
  const open = () => {
    ref.read(amplitudeServiceProvider).logEvent('viewSearchTopPage');
    void router.push(SearchTopRoute);
  };
  return (
    <AppIconButton
      icon={<MagnifyingGlassIcon weight="bold" />}
      label={l10n.search}
      onPressed={open}
    />
  );
}
