/*
 * Shows a list as an error, an indicator, a placeholder or rows, checked in that order. The error
 * comes first, so it hides rows that are still held from an earlier answer.
 */
import { type ReactNode, useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { Centered } from '@/shared/presentation/layout/centered';
import type { AsyncValue } from '@/state';
import styles from './whole_list.module.css';

interface Props<T> {
  readonly list: AsyncValue<readonly T[]>;
  /** Returns a list item, with its key. */
  readonly renderRow: (item: T, place: number) => ReactNode;
  readonly empty?: ReactNode;
}

/** The rows of a list that is not paged. Rows, or the error, stay visible during a reload. */
export function WholeList<T>({ list, renderRow, empty }: Props<T>) {
  const l10n = useL10n();
  const hasFailed = useHasFailed(list);
  if (hasFailed) {
    return (
      <Centered>
        <p role="alert">{l10n.errorOccurred}</p>
      </Centered>
    );
  }
  // Tests the value and not the kind: a reload that still holds the old rows goes on to show them.
  if (list.value === undefined) {
    return (
      <Centered>
        <AppCircularProgressIndicator />
      </Centered>
    );
  }
  if (list.value.length === 0) return <Centered>{empty}</Centered>;
  return <ul className={styles.rows}>{list.value.map(renderRow)}</ul>;
}

/**
 * Remembers the last settled outcome. After 'error' it is true, a following 'loading' leaves it
 * true, and the next success makes it false. Setting state during the render makes React render
 * again at once; the comparison stops that after one change.
 */
function useHasFailed({ kind }: AsyncValue<unknown>): boolean {
  const [hasFailed, setFailed] = useState(false);
  if (kind !== 'loading' && hasFailed !== (kind === 'error')) setFailed(!hasFailed);
  return hasFailed;
}
