import { useDeferredValue } from 'react';
import { useBuildContext } from '@/router';
import { mayResetEdit } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { asyncProvider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';

/** The code of the theme lists is loaded after the tab's own, which is usable without it. */
const themeCodeProvider = asyncProvider(
  async () => {
    const [{ ThemeBrowser }, { refreshBrowsedThemes }] = await Promise.all([
      import('@/features/gen_theme/presentation/lists/theme_browser'),
      import('@/features/gen_theme/state/theme_lists'),
    ]);
    return { ThemeBrowser, refreshBrowsedThemes };
  },
  { name: 'themeCodeProvider' },
);

/** The theme lists of the Create tab, once they are loaded, and their pull to refresh. */
export function useThemes() {
  const ref = useProviderRef();
  const context = useBuildContext();
  // Deferred, as rendering the lists takes long, and must not delay the tab's first frame.
  const { kind, value: code } = useDeferredValue(useWatch(themeCodeProvider));
  const load = async () => {
    ref.invalidate(themeCodeProvider);
    await ref
      .future(themeCodeProvider)
      .catch(() => context.router.app.reload(() => mayResetEdit(context)));
  };
  return {
    Browser: code?.ThemeBrowser,
    hasFailed: kind === 'error',
    load,
    refresh: (tab: number) => (code ? code.refreshBrowsedThemes(ref, tab) : load()),
  };
}
