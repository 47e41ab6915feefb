/*
 * Frames a read-only part of a persona: a bar on top that leads to the edit form, and a card with
 * the facts. The pages pass the facts as children and say which form edits them.
 */
import type { ReactNode } from 'react';
import page from '@/features/character/presentation/character_page.module.css';
import { type AppRoute, useBuildContext } from '@/router';
import { AppCard } from '@/shared/presentation/layout/app_card';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { ChangeBar } from '../change_bar';
import styles from './persona.module.css';

interface Props {
  readonly heading: string;
  /** The form that edits these facts. */
  readonly editRoute: AppRoute;
  readonly children: ReactNode;
}

/** A page that shows a part of a persona. */
export function PersonaView({ heading, editRoute, children }: Props) {
  const { router } = useBuildContext();
  // The heading is used twice, as the name in this bar and as the title of the card. Nothing waits
  // for the edit form to close.
  const head = <ChangeBar name={heading} onChange={() => void router.push(editRoute)} />;
  return (
    <AppPage head={head} hasCards className={page.page}>
      <AppCard hasShadow={false}>
        <h2 className={page.heading}>{heading}</h2>
        <div className={styles.facts}>{children}</div>
      </AppCard>
    </AppPage>
  );
}
