import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useL10n } from '@/shared/l10n/use_l10n';
import { PopButton } from './pop_button';

/** The X that closes its dialog or sheet. */
export function CloseButton() {
  const l10n = useL10n();
  return <PopButton icon={<XIcon />} label={l10n.close} />;
}
