/*
 * Opens dialogs that explain what to write in a persona. The two exported functions differ only in
 * their title and texts, and both pass these to showGuide, which draws the dialog. The texts come
 * from the context at the moment of opening.
 */
import page from '@/features/character/presentation/character_page.module.css';
import type { BuildContext } from '@/router';
import { CloseButton } from '@/shared/presentation/buttons/close_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import styles from './persona_guides.module.css';

/**
 * A labelled tuple, so that the guides can list their sections as plain pairs, heading first.
 */
type Example = readonly [title: string, text: string];

export function showWhatToEnterGuide(context: BuildContext): void {
  const { l10n } = context;
  showGuide(context, l10n.whatToEnter, [
    [l10n.worldview, l10n.worldviewExplanation],
    [l10n.personalityAndTone, l10n.personalityAndToneExplanation],
    [l10n.dailyLifeAndFavorite, l10n.dailyLifeAndFavoriteExplanation],
  ]);
}

export function showDialogueGuide(context: BuildContext): void {
  const { l10n } = context;
  showGuide(context, l10n.exampleDialogue, [
    [l10n.howWouldOCRespond, l10n.characterSampleSentenceExplanation],
  ]);
}

/**
 * The headings serve as keys, so they must differ within one guide. The sections appear in the
 * order in which they are given.
 */
function showGuide(context: BuildContext, title: string, examples: readonly Example[]): void {
  showAppDialog(context, () => (
    <AppDialog className={styles.panel} title={<span className={styles.title}>{title}</span>}>
      <span className={styles.close}>
        <CloseButton />
      </span>
      <div className={styles.examples}>
        {examples.map(([heading, text]) => (
          <section key={heading} className={styles.example}>
            <h3 className={page.heading}>{heading}</h3>
            <p className={styles.text}>{text}</p>
          </section>
        ))}
      </div>
    </AppDialog>
  ));
}
