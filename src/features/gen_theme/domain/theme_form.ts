import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import type { ThemeHeading } from './gen_theme';
import type { ThemeCard } from './theme_cards';

/** A theme's questions and price. */
export interface ThemeForm extends ThemeHeading {
  readonly cards: readonly ThemeCard[];
  /** The price of one picture, in diamonds. */
  readonly price: number;
  readonly models: readonly AiModel[];
  readonly asksForCharacter: boolean;
  readonly fixesBeautyScope: boolean;
}

const widest = { min: -0.5, recommendedMin: -0.5, recommendedMax: 0.5, max: 0.5 };

/** Used for a theme without a model. It isn't listed, and has no settings. */
export const fallbackModel: AiModel = {
  id: 1,
  name: 'Soft (V1)',
  explanatoryImage: '',
  targetUser: '',
  features: [],
  recommendationLevel: 'neutral',
  stepLimits: widest,
  scaleLimits: widest,
  beautyScopeLimits: widest,
  supportsBeautyScope: false,
  supportsCustomSize: false,
  supportsStyleTransfer: false,
  supportsMultiCharacter: false,
};
