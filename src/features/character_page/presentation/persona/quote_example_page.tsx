/*
 * Lists the situations that a dialogue can have and closes with the tapped one's text.
 * DialogueFields opens it with the situations in use and waits for that text. Situations are
 * compared as translated texts, not as keys, so the texts passed in must be in the same language
 * as this page.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { quoteExamples } from '@/features/character/domain/quote_example';
import page from '@/features/character/presentation/character_page.module.css';
import { useBuildContext } from '@/router';
import type { QuoteExampleRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import styles from './persona.module.css';

/** Closes with the text of the selected situation. Those used in other dialogues are disabled. */
export function QuoteExamplePage({
  currentSelectedQuote,
  otherSelectedQuote,
}: QuoteExampleRouteArgs) {
  const context = useBuildContext();
  const l10n = useL10n();
  // The check mark shows that a situation is used in some dialogue, this one included. Its own
  // situation is marked as well but stays enabled, so it can be confirmed again.
  const entry = (text: string, isUsed: boolean) => (
    <button
      key={text}
      type="button"
      className={styles.quote}
      disabled={isUsed && text !== currentSelectedQuote}
      aria-current={text === currentSelectedQuote}
      onClick={() => context.close(text)}
    >
      <span className={styles.mark}>{isUsed && <CheckIcon weight="bold" />}</span>
      {text}
    </button>
  );
  // The entry for no situation is passed as unused, since any number of dialogues may go without
  // one.
  return (
    <AppPage head={<AppBar title={l10n.selectSituation} />} hasCards className={page.page}>
      {entry(l10n.doNotSelectSituation, false)}
      {quoteExamples.map((key) => entry(l10n[key], otherSelectedQuote.includes(l10n[key])))}
    </AppPage>
  );
}
