/*
 * Renders the button that leads from a theme to its cards, in the form that suits its place. Every
 * form ends in toThemeGeneratePage with the same theme; the place decides only the label, the
 * measurements, the style and whether a haptic tick comes first.
 */
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import type { ThemeHeading } from '../domain/gen_theme';
import { toThemeGeneratePage } from './open_theme';

interface Props {
  readonly theme: ThemeHeading;
  /** Decides the style. */
  readonly place: 'generate' | 'themeDetail' | 'generationHistory';
}

/** Opens a theme's cards. */
export function TryButton({ theme, place }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const open = () => toThemeGeneratePage(context, theme);
  // For the two outlined forms; the elevated one on the detail page opens without a tick.
  const tickAndOpen = () => {
    hapticImpact('medium');
    open();
  };
  // There is no default case: a place added to the union needs its own case here, or the function
  // returns undefined and no button appears.
  switch (place) {
    case 'themeDetail':
      return (
        <AppElevatedButton
          text={l10n.make}
          width={s(130)}
          height={s(38)}
          fontSize={s(12)}
          onPressed={open}
        />
      );
    case 'generate':
      return (
        <AppOutlinedButton
          text={l10n.make}
          height={s(38)}
          fontSize={s(12)}
          padding="0 12px"
          onPressed={tickAndOpen}
        />
      );
    case 'generationHistory':
      return (
        <AppOutlinedButton text={l10n.createFromTheme} width={s(240)} onPressed={tickAndOpen} />
      );
  }
}
