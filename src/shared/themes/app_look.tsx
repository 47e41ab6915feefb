import { useEffect, useLayoutEffect } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { showSystemBars } from '@/platform/system_bars';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { useWatch } from '@/state/react';
import { type AppTheme, systemBarColors } from './app_theme';
import { loadFurtherType } from './load_type';
import { followScreen } from './scale';
import { themeChoiceProvider } from './theme_choice';

/** Applies the colour theme, the language's font and the screen's scale to the whole document. */
export function AppLook() {
  const theme = useWatch(themeChoiceProvider);
  const localeName = useWatch(l10nProvider, (l10n) => l10n.localeName);
  useLayoutEffect(followScreen, []);
  useLayoutEffect(() => applyLook(theme), [theme]);
  useLayoutEffect(() => {
    document.documentElement.lang = localeName === 'zh' ? 'zh-Hant' : localeName;
  }, [localeName]);
  useEffect(() => loadFurtherType(localeName), [localeName]);
  return null;
}

function applyLook(theme: AppTheme): void {
  const { dataset } = document.documentElement;
  const paint = () => {
    dataset.theme = theme;
    showSystemBars(systemBarColors[theme], theme === 'dark');
  };
  // The first theme is applied without a transition.
  const isChange = dataset.theme !== undefined && dataset.theme !== theme;
  if (isChange && !wantsLessMotion() && document.startViewTransition) {
    // A hidden page changes without a transition, and rejects this promise.
    document.startViewTransition(paint).ready.catch(() => {});
  } else paint();
}
