import { lookWith } from '../../assets_src/figure/look';
import type { Category, DesignOption } from '../seed/design_options';
import { portrait } from './portrait';

const namedOnly: readonly Category[] = ['APPEARANCE', 'HAIR_ONE_POINT', 'BREASTS', 'BODY_TYPE'];

export function hasPicture({ category }: DesignOption): boolean {
  return !namedOnly.includes(category);
}

export function optionPicture({ gender, traits }: DesignOption): Promise<Buffer> {
  return portrait(lookWith({ gender: gender ?? 'female', ...traits }), 'face');
}
