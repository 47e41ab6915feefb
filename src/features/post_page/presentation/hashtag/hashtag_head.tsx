/*
 * Draws the top of a hashtag's page: a picture, the counts of posts and people, a join button and
 * a menu that copies the page's link. The counts come from the hashtag's detail provider, while
 * the picture comes from the feed of top posts, so the two can arrive at different times. Joining
 * is left to the parent through onJoin.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import { originalUrlOf } from '@/features/post/domain/post';
import {
  hashtagDetailProvider,
  hashtagTrendPostsProvider,
} from '@/features/post/state/hashtag_posts';
import { useBuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircleIconButton } from '@/shared/presentation/buttons/app_circle_icon_button';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { copyText } from '@/shared/presentation/copy_text';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './hashtag_head.module.css';

interface Props {
  readonly hashtagName: string;
  readonly onJoin: () => void;
}

/** A hashtag's most liked picture and its counts. */
export function HashtagHead({ hashtagName, onJoin }: Props) {
  const l10n = useL10n();
  const names = useControlNames();
  const context = useBuildContext();
  const ref = useProviderRef();
  const { pictureCount, userCount } = useWatch(hashtagDetailProvider(hashtagName));
  // The settings are read when the user taps, not watched. The name is encoded because it becomes
  // one segment of the path: "a/b" gives "/tags/a%2Fb", where a bare slash would split it in two.
  const copyLink = () => {
    const { webBaseUrl } = ref.read(appSettingsProvider);
    void copyText(context, ref, `${webBaseUrl}/tags/${encodeURIComponent(hashtagName)}`);
  };
  // The sheet takes a list of actions, of which copying the link is the only one here.
  const showActions = () =>
    showAppListBottomSheet(context, [{ icon: <LinkIcon />, label: l10n.link, onTap: copyLink }]);
  return (
    <div className={styles.head}>
      <Thumbnail hashtagName={hashtagName} />
      <p className={styles.counts}>
        <span>
          <b>{pictureCount}</b> {l10n.labelPostCount}
        </span>
        <span>
          <b>{userCount}</b> {l10n.peopleJoined}
        </span>
      </p>
      <AppElevatedButton text={l10n.buttonJoin} width="100%" onPressed={onJoin} />
      <AppCircleIconButton
        icon={<DotsThreeIcon weight="bold" />}
        iconSize={s(22)}
        label={names.actions}
        onPressed={showActions}
      />
    </div>
  );
}

function Thumbnail({ hashtagName }: Pick<Props, 'hashtagName'>) {
  const { fetchStatus, items } = useWatch(hashtagTrendPostsProvider(hashtagName));
  // Takes the first post in the feed's order whose code is 'normal', so the picture depends on how
  // the feed is sorted. If the first two posts have other codes and the third is 'normal', the
  // third is shown; if none qualifies, best is undefined.
  const best = items.find(({ sensitiveCode }) => sensitiveCode === 'normal');
  // Only the 'loading' status shows the spinner. Any other status, a failure included, goes on to
  // the image, even when no post was found.
  return (
    <div className={styles.thumbnail}>
      {fetchStatus.kind === 'loading' ? (
        <AppCircularProgressIndicator />
      ) : (
        <FitNetworkImage url={best === undefined ? '' : originalUrlOf(best)} size="100%" />
      )}
    </div>
  );
}
