import { useEffect, useLayoutEffect } from 'react';
import { showSystemBars } from '@/platform/system_bars';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { useWatch } from '@/state/react';
import { type AppTheme, systemBarColors } from './app_theme';
import { loadFurtherType } from './load_further_type';
import { followScreen } from './scale';
import { themeChoiceProvider } from './theme_choice';

/** Paints the whole document in the chosen look, and scales it to the screen. */
export function AppLook() {
  const theme = useWatch(themeChoiceProvider);
  const localeName = useWatch(l10nProvider, (l10n) => l10n.localeName);
  useLayoutEffect(followScreen, []);
  useLayoutEffect(() => applyLook(theme), [theme]);
  useEffect(() => loadFurtherType(localeName), [localeName]);
  return null;
}

function applyLook(theme: AppTheme): void {
  const root = document.documentElement;
  // The first look is simply there; only a change of it is animated.
  root.toggleAttribute('data-theme-changes', (root.dataset.theme ?? theme) !== theme);
  root.dataset.theme = theme;
  showSystemBars(systemBarColors[theme], theme === 'dark');
}
