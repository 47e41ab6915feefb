/*
 * Shows the vote items and their points as a table with two columns. `AsyncContent` gets the
 * provider and the failure text, and the function inside it turns loaded items into rows.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTable } from '@/shared/presentation/layout/app_table';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { contestVoteItemsProvider } from '../../state/contest_vote_items';
import styles from './candy_table.module.css';

/** What each kind of candy is worth. */
export function CandyTable() {
  const l10n = useL10n();
  // The name of an item serves only as the alternative text of its picture. An item worth 5 points
  // gives a row with the picture and a bare 5, without the "pt" of the voting dialog.
  return (
    <AsyncContent provider={contestVoteItemsProvider} failureText={l10n.errorOccurred}>
      {(items) => (
        <AppTable
          headings={[l10n.candy, l10n.point]}
          rows={items.map(({ id, name, s3, point }) => ({
            key: id,
            left: (
              <span className={styles.picture}>
                <FitNetworkImage url={s3} size={s(24)} alt={name} />
              </span>
            ),
            right: point,
          }))}
        />
      )}
    </AsyncContent>
  );
}
