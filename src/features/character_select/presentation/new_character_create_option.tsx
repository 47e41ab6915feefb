/*
 * A button in the rows of the character selector that starts the design of a new character. A tap
 * gives haptic feedback and then navigates.
 */
import { UserCirclePlusIcon } from '@phosphor-icons/react/dist/csr/UserCirclePlus';
import { navigateToCharacterGenerateScreen } from '@/features/character_generate/presentation/open_design';
import { hapticSelection } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import styles from './new_character_create_option.module.css';

/** Opens the design screen. */
export function NewCharacterCreateOption() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const design = () => {
    hapticSelection();
    // The result isn't awaited, so the button doesn't wait for the design to end. The design
    // starts with an empty firstPicture.
    void navigateToCharacterGenerateScreen(context, ref, { firstPicture: '' });
  };
  return (
    <button type="button" className={styles.option} onClick={design}>
      <UserCirclePlusIcon className={styles.icon} />
      {l10n.createNewOC}
    </button>
  );
}
