/*
 * Draws the user's card from two sources. The name, followers, emblems and number of posts come
 * from the `user` that is passed in, while the picture, the level and the other counters are
 * watched, so the card follows their changes. The counters are drawn by `LevelNameTile`, which
 * gives them a common look.
 */
import type { Icon } from '@phosphor-icons/react';
import { ChatsCircleIcon } from '@phosphor-icons/react/dist/csr/ChatsCircle';
import { HeartIcon } from '@phosphor-icons/react/dist/csr/Heart';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { SquaresFourIcon } from '@phosphor-icons/react/dist/csr/SquaresFour';
import { EmblemListView } from '@/features/contest/presentation/emblems/emblem_list_view';
import { levelText } from '@/features/level/presentation/level_text';
import { levelProvider } from '@/features/level/state/level_state';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { ProfileQrCode } from '@/features/profile/presentation/qr/profile_qr_code';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CardLogo } from '@/shared/presentation/cards/card_logo';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { AlignNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { formatNumberWithCommas } from '@/shared/utils/numbers';
import { useWatch } from '@/state/react';
import { achievementsProvider, cardPictureProvider } from '../state/achievements';
import styles from './achievement_card.module.css';

/** The user's name, picture and achievements on a card that can be shared. */
export function AchievementCard({ user }: { readonly user: UserDto }) {
  const l10n = useL10n();
  const picture = useWatch(cardPictureProvider);
  // The whole part is the level and the fraction is the progress towards the next one. A level of
  // 3.25 fills a quarter of the bar, and exactly 4 starts it empty again. In JavaScript `-1 % 1`
  // is -0 and `-1.5 % 1` is -0.5, so a negative level is raised to 0 first to keep the bar's value
  // from 0 up to, but not including, 1.
  const level = useWatch(levelProvider);
  // These fill three of the four tiles; the number of posts is taken from `user`. The two can
  // therefore be of different age on the same card.
  const { favoriteReceivedCount, generateCount, chatCount } = useWatch(achievementsProvider);
  // The emblem list is left out altogether when there are no emblems, so it takes no space above
  // the divider.
  return (
    <article className={styles.card}>
      <CardLogo />
      <div className={styles.picture}>
        <AlignNetworkImage url={picture} size="26vh" />
        <ProfileQrCode username={user.username} className={styles.code} />
      </div>
      <h2 className={styles.name}>{user.name}</h2>
      <p className={styles.followers}>
        {l10n.follower} <b>{user.followerCount}</b>
      </p>
      {user.emblemData.length > 0 && (
        <EmblemListView
          emblems={user.emblemData}
          holder={{ type: 'user', username: user.username }}
          iconSize={s(64)}
        />
      )}
      <hr className={styles.divider} />
      <div className={styles.level}>
        {levelText(level)}
        <AppProgressBar value={Math.max(0, level) % 1} />
      </div>
      <ul className={styles.counters}>
        <LevelNameTile label={l10n.likes} count={favoriteReceivedCount} icon={HeartIcon} />
        <LevelNameTile label={l10n.generatedIllust} count={generateCount} icon={PaletteIcon} />
        <LevelNameTile label={l10n.post} count={user.postCount} icon={SquaresFourIcon} />
        <LevelNameTile label={l10n.talk} count={chatCount} icon={ChatsCircleIcon} />
      </ul>
    </article>
  );
}

interface TileProps {
  readonly label: string;
  readonly count: number;
  /**
   * The component itself and not an element, so that the tile decides on the weight and all icons
   * match.
   */
  readonly icon: Icon;
}

/**
 * The icon is renamed because JSX takes a lowercase tag for an HTML element: `<icon>` would not
 * draw the component.
 */
function LevelNameTile({ label, count, icon: TileIcon }: TileProps) {
  // The count is grouped for reading, so 12345 appears as 12,345.
  return (
    <li className={styles.counter}>
      <span className={styles.disc}>
        <TileIcon weight="fill" />
      </span>
      {label} <span className={styles.count}>{formatNumberWithCommas(count)}</span>
    </li>
  );
}
