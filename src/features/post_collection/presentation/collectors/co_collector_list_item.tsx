/*
 * Shows a collector through UserRow, with a button supplied by the caller.
 */
import type { ReactNode } from 'react';
import { UserRow } from '@/features/profile/presentation/user_row';
import type { PostCollectionCollector } from '../../domain/post_collection';

interface Props {
  readonly collector: PostCollectionCollector;
  /** The row's button. */
  readonly children: ReactNode;
}

export function PostCollectionCoCollectorListItem({ collector, children }: Props) {
  const { username, name, iconUrls } = collector;
  // Only the first icon is passed on. slice keeps it in a list and gives [] for a collector
  // without icons.
  const user = { username, profileName: name, iconS3: iconUrls.slice(0, 1) };
  return <UserRow user={user}>{children}</UserRow>;
}
