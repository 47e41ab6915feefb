/*
 * Picks the last element of a notification row from the answer of endOf, and ties it to the route
 * or action that belongs to it. Most cases share Square, which is a button if it has an action and
 * a plain picture if not. Following back goes through FollowBack instead, since it changes a
 * relation and opens no page.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import type { ReactNode } from 'react';
import { openPostById } from '@/features/post/presentation/actions/open_post_by_id';
import { StackedImages } from '@/features/post_collection/presentation/stacked_images';
import { FollowPill } from '@/features/profile/presentation/follow_button';
import { onFollow } from '@/features/profile/presentation/on_follow';
import { assets } from '@/gen/assets';
import { type AppRoute, useBuildContext } from '@/router';
import {
  CharacterCardRoute,
  InviteCampaignRoute,
  PostCollectionDetailsRoute,
  RestrictNotificationRoute,
} from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { type Action, useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { NormalNotification } from '../../domain/normal_notification';
import { endOf } from '../../domain/notification_layout';
import styles from './row_end.module.css';

/**
 * Shared by the stacked images and the thumbnails, so both kinds of picture come out equally
 * large.
 */
const size = s(40);

interface Props {
  readonly notification: NormalNotification;
}

/** The picture or button at the end of a row, which opens what the notification is about. */
export function RowEnd({ notification }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { s3, pictureId, characterId, collectionId = '' } = notification;
  // Returns a handler, so calling open(route) during a render pushes nothing yet. The handler
  // doesn't wait for the push.
  const open = (route: AppRoute) => () => void context.push(route);

  switch (endOf(notification)) {
    case 'none':
      return null;
    case 'follow':
      return <FollowBack notification={notification} />;
    case 'collection': {
      const route = PostCollectionDetailsRoute({ postCollectionId: collectionId, isInvited: true });
      return (
        <Square label={l10n.collection} onPressed={open(route)}>
          <StackedImages size={size} imageUrls={s3} />
        </Square>
      );
    }
    // The route carries the whole notification, because RestrictNotificationScreen reads the cause
    // and the time from it.
    case 'warning': {
      const route = RestrictNotificationRoute({ normalNotification: notification });
      return (
        <Square label={l10n.toDetail} onPressed={open(route)}>
          <CaretRightIcon weight="bold" size={24} />
        </Square>
      );
    }
    case 'reward':
      return (
        <Square label={l10n.inviteCampaign} onPressed={open(InviteCampaignRoute)}>
          <img src={assets.items.diamondBlue} alt="" />
        </Square>
      );
    // Stands outside Square, so it has neither an action nor a label.
    case 'surprise':
      return (
        <span className={styles.surprise}>
          <QuestionIcon weight="fill" />
        </span>
      );
    case 'character': {
      // Without a characterId there is no card to open. The undefined action makes Square show the
      // same picture without a button.
      const openCard =
        characterId === undefined
          ? undefined
          : open(CharacterCardRoute({ characterId, isMe: true, fromWhere: 'userPage' }));
      return (
        <Square label={l10n.character} onPressed={openCard}>
          <Thumbnail url={notification.avatar[0]} />
        </Square>
      );
    }
    // The post can be opened only if s3 has an entry. For a pictureId of 12 the last argument is
    // "notification-12".
    case 'post': {
      const openPost = () => openPostById(context, ref, pictureId, `notification-${pictureId}`);
      return (
        <Square label={l10n.illustration} onPressed={s3.length > 0 ? openPost : undefined}>
          <Thumbnail url={s3[1]} />
        </Square>
      );
    }
  }
}

/**
 * Keeps no follow state of its own: the pill shows what the notification says. For rows from
 * allNotificationsProvider, a published follow change replaces the notification, and the pill
 * follows.
 */
function FollowBack({ notification: { username, isFollow } }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const { run } = useBusyAction(() => onFollow(context, ref, { username, isFollow, isMe: false }));
  return <FollowPill isFollow={isFollow} isRequested={false} onPressed={run} />;
}

interface SquareProps {
  readonly label: string;
  /** Without it, the square is a plain picture. */
  readonly onPressed: Action | undefined;
  readonly children: ReactNode;
}

/**
 * The hook runs before the early return, also without an action, to keep the order of hooks the
 * same if onPressed comes or goes. While busy, the button is only marked by aria-disabled, so it
 * keeps its focus and presses still reach run.
 */
function Square({ label, onPressed, children }: SquareProps) {
  const { isBusy, run } = useBusyAction(onPressed);
  if (onPressed === undefined) return <span className={styles.square}>{children}</span>;
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={label}
      aria-disabled={isBusy}
      onClick={run}
    >
      {children}
    </button>
  );
}

function Thumbnail({ url = '' }: { readonly url: string | undefined }) {
  return (
    <span className={styles.thumbnail}>
      <FitNetworkImage url={url} size={size} />
    </span>
  );
}
