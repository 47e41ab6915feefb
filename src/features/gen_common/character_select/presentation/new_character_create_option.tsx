/*
 * Offers a button that gives haptic feedback and then pushes the character design page.
 */
import { UserCirclePlusIcon } from '@phosphor-icons/react/dist/csr/UserCirclePlus';
import { hapticSelection } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { V3CharacterGenerateRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './new_character_create_option.module.css';

/** Opens character design. */
export function NewCharacterCreateOption() {
  const l10n = useL10n();
  const { router } = useBuildContext();
  const design = () => {
    hapticSelection();
    // No existing character or picture is handed over, as this option is for a new one; both
    // fields are passed explicitly as undefined.
    const route = V3CharacterGenerateRoute({
      beforeUserRegistrationComplete: false,
      sourceCharacter: undefined,
      initialStandingS3: undefined,
    });
    // Nothing here uses the outcome of the push, so it isn't awaited.
    void router.push(route);
  };
  return (
    <button type="button" className={styles.option} onClick={design}>
      <UserCirclePlusIcon className={styles.icon} />
      {l10n.createNewOC}
    </button>
  );
}
