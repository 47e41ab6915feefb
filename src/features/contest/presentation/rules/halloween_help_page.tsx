/*
 * Lays out the rules of a contest as titled sections. The text comes from the translations, and
 * the contest adds its four dates. These arrive through the route, so the page itself waits for no
 * request; only the candy table loads data, within its own section.
 */
import type { ReactNode } from 'react';
import type { HalloweenHelpRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { formatBonusUpdateTime, formatDate } from '@/shared/utils/dates';
import { CandyTable } from './candy_table';
import styles from './halloween_help_page.module.css';

/**
 * The pattern has no year and pads only the hour and minute: 5 October, five past nine in the
 * morning, becomes "10/5 09:05".
 */
const timeOf = (date: Date) => formatDate(date, 'M/d HH:mm');

/** The rules of a contest. */
export function HalloweenHelpPage({ contestData }: HalloweenHelpRouteArgs) {
  const l10n = useL10n();
  // The arguments go by position: start and end of the entry period first, then start and end of
  // the contest. All four are strings, so the types wouldn't reveal a swap.
  const periods = l10n.halloweenHelpTermContent(
    timeOf(contestData.entryStartDate),
    timeOf(contestData.entryEndDate),
    timeOf(contestData.startDate),
    timeOf(contestData.endDate),
  );
  // `halloweenHelpNotes1` is a function, unlike the plain texts around it. The time it receives is
  // formatted without the contest, so it doesn't vary with `contestData`.
  return (
    <AppPage head={<AppBar title={l10n.contestHelpAppBar} />} className={styles.page}>
      <Section title={l10n.halloweenHelpSummaryTitle}>
        <p>{l10n.halloweenHelpSummaryContent}</p>
      </Section>
      <Section title={l10n.halloweenHelpTermTitle}>
        <p>{periods}</p>
      </Section>
      <Section title={l10n.halloweenHelpRuleTitle}>
        <p>{l10n.halloweenHelpRuleContent}</p>
        <ol className={styles.rules}>
          <li>{l10n.halloweenHelpRuleContent1}</li>
          <li>{l10n.halloweenHelpRuleContent2}</li>
          <li>{l10n.halloweenHelpRuleContent3}</li>
        </ol>
        <p>{l10n.halloweenHelpRuleNote}</p>
      </Section>
      <Section title={l10n.halloweenHelpRewardTitle}>
        <p>{l10n.halloweenHelpRewardNotesIllust}</p>
        <p>{l10n.halloweenHelpRewardNotesUser}</p>
        <p>{l10n.halloweenHelpRewardNotesEmblem}</p>
      </Section>
      <Section title={l10n.halloweenHelpCandyTitle}>
        <p>{l10n.halloweenHelpCandyContent}</p>
        <CandyTable />
        <p>{l10n.halloweenHelpNotes1(formatBonusUpdateTime())}</p>
        <p>{l10n.halloweenHelpNotes2}</p>
      </Section>
    </AppPage>
  );
}

/**
 * Keeps a heading and its content together in one `section`, so that the page above needs to give
 * only a title and the content.
 */
function Section({ title, children }: { readonly title: string; readonly children: ReactNode }) {
  return (
    <section className={styles.section}>
      <h2 className={styles.heading}>{title}</h2>
      {children}
    </section>
  );
}
