import { FastForwardIcon } from '@phosphor-icons/react/dist/csr/FastForward';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { AppOutlinedButton } from '../buttons/app_outlined_button';

/** Ends a tutorial at once. */
export function AppTutorialSkipWidget({ onPressed }: { readonly onPressed: () => void }) {
  const l10n = useL10n();
  return (
    <AppOutlinedButton
      text={l10n.skip}
      onPressed={onPressed}
      height={s(40)}
      foregroundColor="var(--text-medium-emphasis)"
      borderColor="var(--ripple-gray-outlined-button)"
      backgroundColor="var(--balloon)"
      icon={<FastForwardIcon style={{ fontSize: s(15) }} />}
    />
  );
}
