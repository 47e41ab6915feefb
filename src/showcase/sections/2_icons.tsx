/*
 * Shows a set of icons in three weights, one specimen for each weight, so that the same icon can
 * be compared across them. Every icon is imported from its own module, which spares the bundler
 * the whole library.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { ChatCircleDotsIcon } from '@phosphor-icons/react/dist/csr/ChatCircleDots';
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { CopySimpleIcon } from '@phosphor-icons/react/dist/csr/CopySimple';
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { PaletteIcon } from '@phosphor-icons/react/dist/csr/Palette';
import { PaperPlaneTiltIcon } from '@phosphor-icons/react/dist/csr/PaperPlaneTilt';
import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { UserCircleIcon } from '@phosphor-icons/react/dist/csr/UserCircle';
import { Specimen } from '../specimen';

export const title = 'Icons';

/**
 * Holds the components themselves, not elements, so that size and weight can be given at the place
 * of drawing. An icon added here appears in all three specimens.
 */
const icons = [
  ArrowClockwiseIcon,
  CaretLeftIcon,
  ChatCircleDotsIcon,
  CheckCircleIcon,
  CopySimpleIcon,
  DownloadSimpleIcon,
  HeartStraightIcon,
  PaletteIcon,
  PaperPlaneTiltIcon,
  SketchLogoIcon,
  TrashIcon,
  UserCircleIcon,
];

export function Section() {
  // `displayName` serves as the key within a specimen, so an icon may stand in the list only once.
  return (['regular', 'bold', 'fill'] as const).map((weight) => (
    <Specimen key={weight} name={weight}>
      {icons.map((Icon) => (
        <Icon key={Icon.displayName} size={28} weight={weight} />
      ))}
    </Specimen>
  ));
}
