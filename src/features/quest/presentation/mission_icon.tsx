/*
 * Draws the icon that belongs to a kind of quest, by looking up a component in a fixed table and
 * rendering it inside a styled span.
 */
import type { Icon } from '@phosphor-icons/react';
import { BabyIcon } from '@phosphor-icons/react/dist/csr/Baby';
import { CalendarCheckIcon } from '@phosphor-icons/react/dist/csr/CalendarCheck';
import { ChatCircleDotsIcon } from '@phosphor-icons/react/dist/csr/ChatCircleDots';
import { HandsClappingIcon } from '@phosphor-icons/react/dist/csr/HandsClapping';
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { MedalIcon } from '@phosphor-icons/react/dist/csr/Medal';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { PaperPlaneTiltIcon } from '@phosphor-icons/react/dist/csr/PaperPlaneTilt';
import { UserCircleGearIcon } from '@phosphor-icons/react/dist/csr/UserCircleGear';
import type { MissionType } from '../domain/mission';
import styles from './mission_list_item.module.css';

/**
 * Typed as a full record, so the compiler rejects the table when a `MissionType` has no icon. It
 * holds components rather than finished elements, which lets the weight be set in one place below.
 */
const icons: Readonly<Record<MissionType, Icon>> = {
  themeGen: PaletteIcon,
  level: MedalIcon,
  login: CalendarCheckIcon,
  editProfile: UserCircleGearIcon,
  follow: HandsClappingIcon,
  like: HeartStraightIcon,
  secondAvatar: BabyIcon,
  post: PaperPlaneTiltIcon,
  chat: ChatCircleDotsIcon,
};

export function MissionIcon({ missionType }: { readonly missionType: MissionType }) {
  // The capital letter matters: JSX would take a lowercase name for an HTML tag.
  const TypeIcon = icons[missionType];
  return (
    <span className={styles.icon}>
      <TypeIcon weight="bold" />
    </span>
  );
}
