import { UsersIcon } from '@phosphor-icons/react/dist/csr/Users';
import type { ReactNode } from 'react';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { useProviderRef } from '@/state/react';
import type { PeopleQuery } from '../../data/people_repository';
import { peopleProvider } from '../../state/people';
import { PeopleList } from '../people_list';
import styles from './people_view.module.css';

interface Props {
  readonly title: string;
  readonly query: PeopleQuery;
  readonly emptyText: string;
  /** Shown above the people. */
  readonly hint?: ReactNode;
}

/** A list of people as a whole page. */
export function PeopleView({ title, query, emptyText, hint }: Props) {
  const ref = useProviderRef();
  return (
    <AppPage
      className={styles.list}
      head={<AppBar title={title} />}
      onRefresh={() => ref.notifier(peopleProvider(query)).refresh()}
    >
      {hint && <div className={styles.hint}>{hint}</div>}
      <PeopleList query={query} empty={<EmptyNotice icon={<UsersIcon />} text={emptyText} />} />
    </AppPage>
  );
}
