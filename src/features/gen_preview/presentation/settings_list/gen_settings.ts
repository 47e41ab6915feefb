/*
 * Turns a picture into the labelled rows of its settings list. The type of the picture picks one
 * of three builders, and the order of the rows they return is the order on the page. Missing texts
 * become empty values, so for `t2i` and `i2i` the number of rows stays the same. A theme gets one
 * row for each answered question instead.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { displayI2iType, isControlNet } from '@/features/gen_common/domain/i2i_type';
import { themeAnswer } from '@/features/gen_common/domain/theme_input_data';
import { aiModelName } from '@/features/gen_common/state/ai_model_name';
import type { BuildContext } from '@/router';
import { l10nText } from '@/shared/utils/bilingual_text';
import type { Ref } from '@/state';
import type { GenSetting } from './gen_setting_tile';

/** `isDetail` settings are hidden while the list is collapsed. */
interface ListedSetting extends GenSetting {
  readonly isDetail?: boolean;
}

/**
 * Of three answers, those with index 0 and 1 stay visible in the collapsed list, and the one with
 * index 2 is a detail.
 */
const firstAnswers = 2;

/** The settings of a picture, with the labels of the generation screens. */
export function genSettings(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): readonly ListedSetting[] {
  switch (picture.type) {
    case 't2i':
      return t2iSettings(context, ref, picture);
    case 'i2i':
      return i2iSettings(context, ref, picture);
    case 'theme':
      return themeSettings(context, picture);
  }
}

function t2iSettings({ l10n }: BuildContext, ref: Ref, picture: GeneratedImage): ListedSetting[] {
  // Missing numbers are shown as 0, so a picture without a stored size reads `0:0`. `beautyScope`
  // has no default: if missing its row is empty, while a real 0 is shown as 0.
  const { width = 0, height = 0, steps = 0, scales = 0, beautyScope } = picture;
  // Steps of 24.6 and a scale of 7 give 25 and 7, each after its label.
  const details = `${l10n.steps}:${Math.round(steps)},${l10n.scale}:${Math.round(scales)}`;
  return [
    { label: l10n.reflectElements, value: picture.rawPrompt ?? '' },
    { label: l10n.model, value: aiModelName(ref, picture.aiModelId) ?? '' },
    { label: l10n.size, value: `${width}:${height}`, isDetail: true },
    { label: l10n.notReflectElements, value: picture.rawNegativePrompt ?? '', isDetail: true },
    { label: l10n.detailedSettings, value: details, isDetail: true },
    {
      label: l10n.beautyScope,
      value: beautyScope === undefined ? '' : `${Math.round(beautyScope)}`,
      isDetail: true,
    },
  ];
}

function i2iSettings(context: BuildContext, ref: Ref, picture: GeneratedImage): ListedSetting[] {
  const { l10n } = context;
  const { i2iType } = picture;
  return [
    { label: l10n.generationMethod, value: i2iType ? displayI2iType(i2iType, l10n) : '' },
    { label: l10n.conditioningScale, value: shownStrength(picture), isDetail: true },
    { label: l10n.reflectElements, value: picture.rawPrompt ?? '' },
    { label: l10n.model, value: aiModelName(ref, picture.aiModelId) ?? '', isDetail: true },
    { label: l10n.notReflectElements, value: picture.rawNegativePrompt ?? '', isDetail: true },
  ];
}

/** The slider is inverted for the type `normal`: it shows how much of the source is kept. */
function shownStrength({ strength, i2iType }: GeneratedImage): string {
  // Compares with undefined so that a strength of 0 is still shown.
  if (strength === undefined) return '';
  // A strength of 50 is shown as 50 for a ControlNet type and as 70 for the others.
  return `${Math.round(isControlNet(i2iType) ? strength : 120 - strength)}`;
}

function themeSettings(context: BuildContext, picture: GeneratedImage): ListedSetting[] {
  // A picture without stored answers gives an empty list.
  return (picture.themeInputDataList ?? []).map((answered, index) => {
    // Resolved first because the label depends on the text: a question that reads exactly `Others`
    // gets the app's own translation.
    const question = l10nText(context, answered.question);
    return {
      label: question === 'Others' ? context.l10n.others : question,
      value: l10nText(context, themeAnswer(answered)),
      isPicture: answered.type === 'picture',
      isDetail: index >= firstAnswers,
    };
  });
}
