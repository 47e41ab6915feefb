/*
 * Shows, on a post's page, the way into the contest that the post has entered. `useContestOf`
 * finds the contest in the shared list of contests, and the row combines it with the points and
 * emblems that the post itself carries. The points appear only during the contest's period, while
 * the emblems don't depend on it.
 */
import type { Post } from '@/features/post/domain/post';
import { useBuildContext } from '@/router';
import { HalloweenRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { CandyPoints } from './candy_points';
import styles from './contest_row.module.css';
import { EmblemListView } from './emblems/emblem_list_view';
import { useContestOf } from './use_contest_of';

/** The contest on a post's page: a link to it, the post's points and its emblems. */
export function ContestRow({ post }: { readonly post: Post }) {
  const context = useBuildContext();
  const l10n = useL10n();
  const { contestData, takesVotes } = useContestOf(post);
  // This also applies while the contests are still loading, so the emblems stay hidden too until
  // the contest is found.
  if (contestData === undefined) return null;
  // A post with undefined `emblemData` gets an empty array, so the length check below is enough to
  // leave the list out.
  const { pictureId, contestPoint, emblemData = [] } = post;
  return (
    <>
      <div className={styles.row}>
        <AppOutlinedButton
          text={l10n.postEnteringHalloween}
          height={s(32)}
          fontSize={s(12)}
          foregroundColor="var(--contest)"
          borderColor="var(--contest)"
          onPressed={() => void context.router.push(HalloweenRoute({ contestData }))}
        />
        {takesVotes && <CandyPoints points={contestPoint} />}
      </div>
      {emblemData.length > 0 && (
        <EmblemListView
          emblems={emblemData}
          holder={{ type: 'picture', pictureId }}
          iconSize={s(64)}
        />
      )}
    </>
  );
}
