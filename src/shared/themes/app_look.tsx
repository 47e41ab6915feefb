import { useEffect, useLayoutEffect } from 'react';
import { showSystemBars } from '@/platform/system_bars';
import { useWatch } from '@/state/react';
import { type AppTheme, systemBarColors } from './app_theme';
import { followScreen } from './scale';
import { themeChoiceProvider } from './theme_choice';

/** Paints the whole document in the chosen look, and scales it to the screen. */
export function AppLook() {
  const theme = useWatch(themeChoiceProvider);
  useLayoutEffect(followScreen, []);
  useLayoutEffect(() => applyLook(theme), [theme]);
  useEffect(() => {
    // The list of the other scripts' parts is long, and no first screen needs to wait for it.
    void import('./further_type.css');
  }, []);
  return null;
}

function applyLook(theme: AppTheme): void {
  const root = document.documentElement;
  // The first look is simply there; only a change of it is animated.
  root.toggleAttribute('data-theme-changes', root.dataset.theme !== undefined);
  root.dataset.theme = theme;
  showSystemBars(systemBarColors[theme], theme === 'dark');
}
