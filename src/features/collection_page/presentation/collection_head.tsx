/*
 * Renders the top of a collection's page: its texts, its two counts and a row of collector faces
 * with up to two icon buttons at the end. Everything comes from the collection passed in, and the
 * component keeps no state of its own. The collector count and the dots lead to the same list,
 * while a face leads to that person's page.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { UserPlusIcon } from '@phosphor-icons/react/dist/csr/UserPlus';
import type { ReactNode } from 'react';
import { canManageCollectors } from '@/features/post_collection/domain/collector_role';
import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import { useBuildContext } from '@/router';
import {
  EditPostCollectionRoute,
  HashtagDetailsRoute,
  PostCollectionCollectorListRoute,
  UserRouteRoute,
} from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import styles from './collection_head.module.css';

/**
 * Limits the faces and also decides on the dots. With 8 collectors there are no dots; with 9 there
 * are at most 8 faces, and the dots lead to the full list.
 */
const mostFaces = 8;

/** The name, description and collectors of a collection. */
export function CollectionHead({ postCollection }: { readonly postCollection: PostCollection }) {
  // If highCollectors is absent, the whole row is left out, and with it the dots and the invite
  // button. An empty array still renders the row, so a person who may manage collectors keeps the
  // invite button.
  const { name, caption, pictureCount, collectorCount, highCollectors, myRole } = postCollection;
  const context = useBuildContext();
  const { router } = context;
  const l10n = useL10n();
  const openCollectors = () =>
    void router.push(PostCollectionCollectorListRoute({ postCollection }));
  // In the caption only hashtags lead anywhere, as mentions are explicitly not linked. The
  // usernames serve as React keys for the faces, so they must be unique within highCollectors. A
  // face takes the last entry of iconUrls.
  return (
    <div className={styles.head}>
      {name !== '' && <h1 className={styles.name}>{name}</h1>}
      {caption !== '' && (
        <p className={styles.caption}>
          <AppPartialTextView
            text={caption}
            isMentionLinked={() => false}
            onHashtagTap={(hashtagName) => void router.push(HashtagDetailsRoute({ hashtagName }))}
          />
        </p>
      )}
      <div className={styles.counts}>
        <span>
          <b>{pictureCount}</b> {l10n.labelPostCount}
        </span>
        <button type="button" onClick={openCollectors}>
          <b>{collectorCount}</b> {l10n.labelCoCollectorCount}
        </button>
      </div>
      {highCollectors && (
        <div className={styles.faces}>
          {highCollectors.slice(0, mostFaces).map(({ username, iconUrls }) => (
            <button
              key={username}
              type="button"
              className={styles.face}
              aria-label={`@${username}`}
              onClick={() => void router.push(UserRouteRoute({ username }))}
            >
              <AppRoundImage url={iconUrls.at(-1) ?? ''} size="var(--face)" />
            </button>
          ))}
          {collectorCount > mostFaces && (
            <PostCollectorMenuIcon label={l10n.titleCollectorList} onTap={openCollectors}>
              <DotsThreeIcon weight="bold" />
            </PostCollectorMenuIcon>
          )}
          {canManageCollectors(myRole) && (
            <PostCollectorMenuIcon
              label={l10n.buttonInviteCoCollector}
              onTap={() => void context.push(EditPostCollectionRoute({ postCollection }))}
            >
              <UserPlusIcon weight="bold" />
            </PostCollectorMenuIcon>
          )}
        </div>
      )}
    </div>
  );
}

interface MenuIconProps {
  /**
   * The accessible name of the button, which has no visible text.
   */
  readonly label: string;
  readonly onTap: () => void;
  readonly children: ReactNode;
}

/**
 * Uses the same style class as the face buttons, so a change to that class affects both kinds of
 * entry in the row.
 */
function PostCollectorMenuIcon({ label, onTap, children }: MenuIconProps) {
  return (
    <button type="button" className={styles.face} aria-label={label} onClick={onTap}>
      <span className={styles.menuIcon}>{children}</span>
    </button>
  );
}
