import type { L10n } from '@/gen_l10n/l10n';
import { l10nText } from '@/shared/utils/bilingual_text';
import { type GeneratePictureState, pictureOrUndefined } from '../../domain/generate_picture_state';
import { type GeneratedImage, isCharacterImage } from '../../domain/generated_image';
import { hoursAndMinutes } from '../../domain/recovery_times';
import type { GenerateHistory } from './generate_history';

const keptFor = 24 * 60 * 60 * 1000;

/** The entry's picture, as the client knows it: the list may be older than the finished picture. */
export function pictureOfEntry(
  entry: GenerateHistory,
  state: GeneratePictureState | undefined,
): GeneratedImage {
  return (state && pictureOrUndefined(state)) ?? entry;
}

/** Not for a theme, whose prompt the user didn't write, nor beside an upscale, for lack of room. */
export function showsPrompt(picture: GeneratedImage): boolean {
  const hasOwnPrompt = picture.type !== 'theme' && !isCharacterImage(picture);
  return hasOwnPrompt && picture.upScaleStatus !== 'upScaleCompletedAndNotReplaced';
}

/** False while an upscale is to be accepted or rejected, which decides what is posted. */
export function isShortCutToPostScreenAvailable(picture: GeneratedImage): boolean {
  return picture.upScaleStatus !== 'upScaleCompletedAndNotReplaced' && picture.rawImageUrl !== '';
}

export function typeText(l10n: L10n, picture: GeneratedImage): string {
  if (isCharacterImage(picture)) return l10n.character;
  return picture.type === 'theme'
    ? l10nText({ l10n }, picture.themeName ?? '')
    : l10n[picture.type];
}

export function upScaleStatusText(l10n: L10n, { upScaleStatus }: GeneratedImage): string {
  return {
    notUpScaled: '',
    upScaleCompletedAndNotReplaced: l10n.upScaleCompleted,
    upScaleCompletedAndReplaced: l10n.upscaleDone,
    upScaleInProgress: l10n.upScaling,
  }[upScaleStatus];
}

/** How long the picture stays in the history; undefined once it has expired. */
export function remainingTimeText(l10n: L10n, time: Date, now: number): string {
  const remaining = time.getTime() + keptFor - now;
  return remaining < 0 ? '' : l10n.afterHoursMinutes(...hoursAndMinutes(remaining));
}
