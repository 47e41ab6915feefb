/*
 * Renders one notification as a list row: a leading picture, the text, and RowEnd. The layout
 * functions of the domain decide which of these parts appear, so this component only maps their
 * answers to elements. A notification about a top picture has its text wrapped in a link to the
 * ranking, which also logs the visit.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import type { ReactNode } from 'react';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { RankingRoute, UserRouteRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { dateTime } from '@/shared/utils/relative_time';
import { useProviderRef } from '@/state/react';
import type { NormalNotification } from '../../domain/normal_notification';
import { hasName, hasRow, leadOf } from '../../domain/notification_layout';
import { buildNotificationText } from '../../domain/notification_text';
import styles from './normal_notification_item.module.css';
import { RowEnd } from './row_end';

interface Props {
  readonly notification: NormalNotification;
}

export function NormalNotificationItem({ notification }: Props) {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Has to stay below the hooks: React needs the same hooks in the same order on every render,
  // also when the row shows nothing.
  if (!hasRow(notification)) return null;

  const { username, avatar, time } = notification;
  // Read, not watched: a later change of the configuration doesn't render the row again by itself.
  const { isMentionReleased } = ref.read(abTestConfigProvider);
  const lead = leadOf(notification);
  // With || an empty name falls back to the anonymous label too, which ?? would let through.
  const name = notification.name || l10n.anonymous;
  const openPerson = () => void router.push(UserRouteRoute({ username }));
  const text = (
    <span className={styles.text}>
      {hasName(notification) && (
        <button type="button" className={styles.name} onClick={openPerson}>
          {name}
        </button>
      )}{' '}
      <span className={notification.isAvatarCreated ? styles.news : undefined}>
        {buildNotificationText(notification, l10n, isMentionReleased)}
      </span>{' '}
      <time className={styles.age} dateTime={time}>
        {dateTime(time, { l10n })}
      </time>
    </span>
  );
  // Any lead other than 'service' and 'person' leaves the start of the row empty. The avatar
  // button holds only a picture, so its label names the person. If avatar has no second entry, the
  // image gets an empty url.
  return (
    <li className={styles.row}>
      {lead === 'service' && <img className={styles.service} src={assets.serviceIcon} alt="" />}
      {lead === 'person' && (
        <button type="button" aria-label={`@${username}`} onClick={openPerson}>
          <AppRoundImage url={avatar[1] ?? ''} size={s(40)} />
        </button>
      )}
      {notification.topPicture ? (
        <RankingLink leagueId={notification.topPictureLeagueId}>{text}</RankingLink>
      ) : (
        text
      )}
      <RowEnd notification={notification} />
    </li>
  );
}

interface RankingLinkProps {
  readonly leagueId: number | undefined;
  readonly children: ReactNode;
}

/**
 * The default applies when the notification has no topPictureLeagueId: undefined opens the ranking
 * of league 1, while 3 opens that of league 3.
 */
function RankingLink({ leagueId = 1, children }: RankingLinkProps) {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The event is logged right after the push has started, without waiting for the ranking page.
  const open = () => {
    void router.push(RankingRoute({ defaultLeagueId: leagueId }));
    ref.read(amplitudeServiceProvider).logEvent('viewRankingPage');
  };
  return (
    <button type="button" className={styles.ranking} onClick={open}>
      {children}
      <span className={styles.toRanking}>
        {l10n.checkCurrentRanking}
        <CaretRightIcon weight="bold" />
      </span>
    </button>
  );
}
