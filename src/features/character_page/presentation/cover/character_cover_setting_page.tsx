/*
 * Lets an owner choose a picture, move it within the frame of a cover and save the result. The
 * page holds the latest crop and the action that saves it; the part below holds the chosen post
 * and loads its picture. Each crop travels up from the cropper through that part to the page,
 * together with word of whether it belongs to the picture on display. Nothing is offered for
 * choice until the viewer's username is known, as their posts are found by it.
 */
import { useEffect, useRef, useState } from 'react';
import { TextAction } from '@/features/character/presentation/text_action';
import type { Post } from '@/features/post/domain/post';
import { isNsfw } from '@/features/post/domain/sensitive_code';
import { NoPosts } from '@/features/post/presentation/lists/no_posts';
import { SimplePictureItem } from '@/features/post/presentation/tiles/picture_item';
import { userPostsProvider } from '@/features/post/state/user_posts';
import { useMyUsername } from '@/features/profile/presentation/use_my_username';
import { useBuildContext, useForm } from '@/router';
import type { CharacterCoverSettingRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { PagedGrid } from '@/shared/presentation/lists/paged_grid';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './cover.module.css';
import { CoverCropper } from './cover_cropper';
import { type Crop, saveCover } from './save_cover';
import { usePicture } from './use_picture';

/** Lets the owner pick one of their posts and crop it to a cover. */
export function CharacterCoverSettingPage(props: CharacterCoverSettingRouteArgs) {
  const { characterId, currentCoverImage = '' } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const username = useMyUsername();
  // Kept in a ref, as the cropper reports again and again during a movement and the page shows
  // nothing of the crop.
  const crop = useRef<Crop>(undefined);
  // Starts as false, so the action has no handler until the part below reports that it is ready.
  const [isReady, setReady] = useState(false);
  // Reads the ref on the tap, not while rendering, and so saves the latest crop.
  const done = () => saveCover(context, ref, characterId, crop.current);
  return (
    <div className={styles.page}>
      <AppBar
        title={l10n.coverImage}
        actions={<TextAction text={l10n.done} onPressed={isReady ? done : undefined} holds />}
      />
      {username !== '' && (
        <CoverChoice
          username={username}
          startUrl={currentCoverImage}
          onCropped={(latest) => {
            crop.current = latest;
          }}
          onReadyChanged={setReady}
        />
      )}
    </div>
  );
}

interface ChoiceProps {
  readonly username: string;
  readonly startUrl: string;
  readonly onCropped: (crop: Crop) => void;
  /** False while the tapped picture is loading, as the crop is still that of the previous one. */
  readonly onReadyChanged: (isReady: boolean) => void;
}

function CoverChoice({ username, startUrl, onCropped, onReadyChanged }: ChoiceProps) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const feed = userPostsProvider(username);
  const posts = useWatch(feed);
  // The post is undefined until the first tap. The count makes a second tap on the same post a
  // change too, although its address stays the same.
  const [choice, setChoice] = useState<{ readonly post?: Post; readonly taps: number }>({
    taps: 0,
  });
  // Until something is tapped, the first loaded post that may be a cover stands in, which can
  // change as posts arrive.
  const selected = choice.post ?? posts.items.find(mayBeCover);
  // The current cover comes first, but only until a tap; after that the chosen post decides.
  // Without either, the address is undefined and there is nothing to load.
  const url = choice.post === undefined && startUrl !== '' ? startUrl : selected?.s3[1];
  const { picture, isLoading } = usePicture(url, choice.taps);
  const [cropped, setCropped] = useState<Blob>();
  const [isMoved, setMoved] = useState(false);
  // Only what the owner did goes in here: a picture that was preselected leaves the id undefined.
  useForm({ pictureId: choice.post?.pictureId, isMoved });
  // Compares the pictures by identity. After a change from picture A to B, the last crop still
  // belongs to A, so saving waits until the cropper has reported one of B.
  const isReady = !isLoading && cropped === picture;
  // The flag is state of the parent, which must not be set while this component renders, hence the
  // effect.
  useEffect(() => onReadyChanged(isReady), [onReadyChanged, isReady]);
  const isComplete = posts.fetchStatus.kind === 'lastData';
  // A suitable post may still be on a later page, so the hint waits for the last one.
  const hasNothing = url === undefined && isComplete;

  // The picture and the movement are needed here for rendering; the area only matters to the page,
  // which gets the whole crop.
  const takeCrop = (crop: Crop) => {
    setCropped(crop.picture);
    setMoved(crop.isMoved);
    onCropped(crop);
  };
  // A sensitive post stays visible in its place, but it can't be tapped and has no label.
  const renderTile = (post: Post) => {
    const isSelected = post.pictureId === selected?.pictureId;
    return (
      <button
        type="button"
        className={styles.tile}
        aria-label={mayBeCover(post) ? post.caption || l10n.illustration : undefined}
        aria-pressed={isSelected}
        disabled={!mayBeCover(post)}
        onClick={() => setChoice({ post, taps: choice.taps + 1 })}
      >
        <SimplePictureItem post={post} isSelected={isSelected} />
      </button>
    );
  };
  return (
    <main className={styles.choice}>
      <div className={styles.stage}>
        {picture && <CoverCropper picture={picture} onCropped={takeCrop} />}
        {!picture && !hasNothing && <AppCircularProgressIndicator />}
        {!picture && hasNothing && (
          <p className={styles.nothing}>
            <b className={styles.lead}>{l10n.noImageForCoverImage}</b>
            {l10n.letsPost}
          </p>
        )}
      </div>
      <h2 className={styles.band}>{l10n.postsGalley}</h2>
      <ScrollArea>
        {isComplete && posts.items.length === 0 && <NoPosts />}
        <PagedGrid
          value={posts}
          onFetchNextPage={() => ref.notifier(feed).fetchNextPage()}
          onReload={() => ref.notifier(feed).refresh()}
          renderItem={renderTile}
        />
      </ScrollArea>
    </main>
  );
}

/**
 * The preselection and the tiles share this rule, so a post that can't be tapped is never
 * preselected either.
 */
function mayBeCover({ sensitiveCode }: Post): boolean {
  return !isNsfw(sensitiveCode);
}
