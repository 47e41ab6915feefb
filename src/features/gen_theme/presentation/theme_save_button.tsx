/*
 * Toggles the bookmark of a theme, without any state of its own. A tap sends the opposite of
 * isSaved to bookmarkTheme, which publishes the change at once. The icon and the pressed state
 * follow only when the parent passes a theme with the new value.
 */
import { BookmarkSimpleIcon } from '@phosphor-icons/react/dist/csr/BookmarkSimple';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef } from '@/state/react';
import type { GenTheme } from '../domain/gen_theme';
import { bookmarkTheme } from '../state/theme_bookmarks';
import styles from './round_button.module.css';

interface Props {
  readonly theme: GenTheme;
  /** Filled instead of outlined. */
  readonly solid?: boolean;
}

export function ThemeSaveButton({ theme: { themeId, isSaved }, solid = false }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const report = useFailureReport();
  const toggle = () => {
    const outcome = bookmarkTheme(ref, themeId, !isSaved);
    // Not awaited, so the haptic tick comes with the tap and not after the service has answered.
    orErrorScreen(context, outcome).catch(report);
    hapticImpact('medium');
  };
  return (
    <button
      type="button"
      className={solid ? styles.solid : styles.outlined}
      aria-label={l10n.save}
      aria-pressed={isSaved}
      onClick={toggle}
    >
      <BookmarkSimpleIcon weight={isSaved ? 'fill' : 'bold'} />
    </button>
  );
}
