interface Limits {
  readonly min: number;
  readonly recommended_min: number;
  readonly recommended_max: number;
  readonly max: number;
}

/** An AI model in the catalogue. `example` describes its sample picture. */
export interface AiModel {
  readonly id: number;
  readonly name: string;
  readonly example: string;
  readonly target_user: string;
  readonly features: readonly ('t2i' | 'i2i' | 'control_net')[];
  readonly recommendation_level: 'recommend' | 'neutral' | 'not_recommend';
  readonly step_limits: Limits;
  readonly scale_limits: Limits;
  readonly beauty_scope_limits: Limits;
  readonly supports_beauty_scope: boolean;
  readonly supports_custom_size: boolean;
  readonly supports_style_transfer: boolean;
  readonly supports_multi_character: boolean;
}

const limits = (min: number, recommendedMin: number, recommendedMax: number, max: number) => ({
  min,
  recommended_min: recommendedMin,
  recommended_max: recommendedMax,
  max,
});
const beautyScope = limits(-0.5, -0.25, 0.25, 0.5);

export const aiModels: readonly AiModel[] = [
  {
    id: 3,
    name: 'Velmora 3',
    example: 'girl, pink hair, cherry blossom, golden sunset',
    target_user: 'everyone',
    features: ['t2i', 'i2i'],
    recommendation_level: 'recommend',
    step_limits: limits(10, 20, 35, 50),
    scale_limits: limits(1, 5, 9, 15),
    beauty_scope_limits: beautyScope,
    supports_beauty_scope: true,
    supports_custom_size: false,
    supports_style_transfer: true,
    supports_multi_character: true,
  },
  {
    id: 4,
    name: 'Velmora 3 Light',
    example: 'boy, blue hair, sea, clouds',
    target_user: 'everyone',
    features: ['t2i'],
    recommendation_level: 'neutral',
    step_limits: limits(4, 6, 10, 12),
    scale_limits: limits(1, 2, 4, 6),
    beauty_scope_limits: beautyScope,
    supports_beauty_scope: false,
    supports_custom_size: false,
    supports_style_transfer: false,
    supports_multi_character: false,
  },
  {
    id: 2,
    name: 'Velmora 2',
    example: 'girl, silver hair, night city, neon',
    target_user: 'experienced',
    features: ['t2i', 'i2i', 'control_net'],
    recommendation_level: 'neutral',
    step_limits: limits(10, 25, 40, 60),
    scale_limits: limits(1, 7, 12, 20),
    beauty_scope_limits: beautyScope,
    supports_beauty_scope: true,
    supports_custom_size: true,
    supports_style_transfer: false,
    supports_multi_character: false,
  },
  {
    id: 1,
    name: 'Velmora 1',
    example: 'girl, brown hair, forest, fireflies',
    target_user: 'experienced',
    features: ['t2i', 'i2i'],
    recommendation_level: 'not_recommend',
    step_limits: limits(10, 25, 40, 60),
    scale_limits: limits(1, 7, 12, 20),
    beauty_scope_limits: beautyScope,
    supports_beauty_scope: true,
    supports_custom_size: true,
    supports_style_transfer: false,
    supports_multi_character: false,
  },
  {
    id: 5,
    name: 'Contour',
    example: 'castle, mountains, morning',
    target_user: 'experienced',
    features: ['control_net'],
    recommendation_level: 'neutral',
    step_limits: limits(10, 20, 35, 50),
    scale_limits: limits(1, 5, 9, 15),
    beauty_scope_limits: beautyScope,
    supports_beauty_scope: true,
    supports_custom_size: false,
    supports_style_transfer: false,
    supports_multi_character: false,
  },
];
