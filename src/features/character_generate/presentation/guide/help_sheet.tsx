import { assets, inLanguage } from '@/gen/assets';
import type { BuildContext } from '@/router';
import { controlNamesOf } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import styles from './help_sheet.module.css';

/** Shows what one can do with a finished character. */
export function showCharacterGenerateHelpBottomSheet(context: BuildContext): void {
  showAppBottomSheet(context, () => <Help />, { label: controlNamesOf(context.l10n).help });
}

function Help() {
  const l10n = useL10n();
  const { createAvatar, signUp } = assets.onboarding;
  const { localeName } = l10n;
  return (
    <div className={styles.help}>
      <h2 className={styles.title}>{l10n.customizationCompletionMessage}</h2>
      <div className={styles.collage}>
        <img
          className={styles.pictures}
          src={inLanguage(createAvatar.characterHelp, localeName)}
          alt=""
        />
        <img className={styles.chat} src={inLanguage(signUp.onboarding03, localeName)} alt="" />
        <p className={styles.aboutChat}>{l10n.setPersonalityAndSpeech}</p>
        <p className={styles.aboutPictures}>{l10n.specifyOutfitAndSituation}</p>
      </div>
    </div>
  );
}
