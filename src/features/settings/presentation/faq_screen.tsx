/*
 * Lists the questions and answers from the watched config. Each entry is a native details element,
 * so the browser opens and closes it and no React state is involved.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { useWatch } from '@/state/react';
import { readFaq } from '../domain/faq';
import styles from './faq_screen.module.css';
import { SettingsPage } from './settings_page';

export function FaqScreen() {
  const l10n = useL10n();
  // The selector narrows the watch to config.faq, the one part of the config that this screen
  // uses. readFaq then turns it into entries on each render.
  const entries = readFaq(useWatch(abTestConfigProvider, (config) => config.faq));
  // No entries gives a notice in place of an empty list. The question is the React key, so
  // questions have to be distinct.
  return (
    <SettingsPage title={l10n.frequentlyAskedQuestions}>
      {entries.length === 0 ? (
        <EmptyNotice icon={<QuestionIcon />} text={l10n.noSearchResult} />
      ) : (
        <div className={styles.entries}>
          {entries.map(({ question, answer }) => (
            <details key={question} className={styles.entry}>
              <summary className={styles.question}>
                {question}
                <CaretDownIcon className={styles.caret} />
              </summary>
              <p className={styles.answer}>{answer}</p>
            </details>
          ))}
        </div>
      )}
    </SettingsPage>
  );
}
