/*
 * Lists the candy in a dialog and votes with the item whose button is pressed. The items come from
 * a provider that is watched, so the list follows its changes while the dialog is open. The vote
 * itself is left to `vote`, which gets the post and the chosen item.
 */
import type { Post } from '@/features/post/domain/post';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CloseButton } from '@/shared/presentation/buttons/close_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { LoadingPart } from '@/shared/presentation/layout/async_content';
import { useProviderRef, useWatch } from '@/state/react';
import { contestVoteItemsProvider } from '../../state/contest_vote_items';
import { vote } from '../contest_handlers';
import styles from './contest_vote_dialog.module.css';
import { ContestVoteItemWidget } from './contest_vote_item_widget';

/** The candy that the person has, to vote for an entry. The dialog stays open after a vote. */
export function ContestVoteDialog({ post }: { readonly post: Post }) {
  // Taken inside the dialog, so `vote` receives the dialog's context and not that of the page that
  // opened it.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Both parts are needed, because a state can be loading and still carry items. The list then
  // stays in place instead of giving way to the spinner.
  const { kind, value: items } = useWatch(contestVoteItemsProvider);
  // At most one of the three parts below the note shows: an error gives only the message, even if
  // items are present, and loading gives the spinner only without items.
  return (
    <AppDialog
      title={<span className={styles.title}>{l10n.whichCandyVote}</span>}
      radius={8}
      className={styles.dialog}
    >
      <div className={styles.close}>
        <CloseButton />
      </div>
      <div className={styles.body}>
        <p>{l10n.voteLimitNote}</p>
        {kind === 'error' && <p role="alert">{l10n.messageNetworkError}</p>}
        {kind === 'loading' && items === undefined && <LoadingPart />}
        {kind !== 'error' && items !== undefined && (
          <ul className={styles.items}>
            {items.map((item) => (
              <ContestVoteItemWidget
                key={item.id}
                item={item}
                onVote={() => vote(dialog, ref, post, item)}
              />
            ))}
          </ul>
        )}
      </div>
    </AppDialog>
  );
}
