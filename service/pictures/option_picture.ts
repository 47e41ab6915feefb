/*
 * Draws a small webp for a design option: a colour swatch if the option sets hair, eyes or skin,
 * otherwise the default figure cropped to the spot that changes. `swatchTones` makes that decision
 * for both exported functions, and the crop is chosen by outfit, name or category. Finished
 * pictures go through `remember` under the option's id.
 */
import { lookWith } from '../../assets_src/figure/look';
import { eyeTones, hairTones, skinTones, type Tones } from '../../assets_src/figure/palette';
import { linear, path, rect, svgDocument } from '../../assets_src/kit/svg';
import type { Category, DesignOption } from '../seed/design_options';
import { rasterize, remember } from './draw';
import { type Cutout, cutOut } from './portrait';

const PIXELS = 288;

const HEAD: Cutout = [0, -44, 350];
const EYES: Cutout = [0, 14, 160];

/** The part of the figure that shows a category's options. */
const cutouts: Partial<Record<Category, Cutout>> = {
  BANG: [0, -22, 230],
  HAIR_STYLE: [0, 36, 430],
  EYE_TYPE: EYES,
  EYE_ACCESSORY: EYES,
  EAR: HEAD,
  CHARM_POINT: [0, 34, 140],
  ACCESSORY: HEAD,
};

/** Accessories that are small, or not worn on the head. */
const ownCutouts: Readonly<Record<string, Cutout>> = {
  star: [34, -34, 190],
  flower: [34, -34, 190],
  hairpins: [-30, -24, 170],
  earrings: [40, 34, 160],
  scarf: [0, 80, 260],
  wings: [0, 60, 450],
};
const CLOTHES: Cutout = [0, 236, 330];

export function hasPicture(option: DesignOption): boolean {
  return option.category in cutouts || swatchTones(option) !== undefined;
}

/** The default figure with only this option changed, cropped to it. A colour is a plain swatch. */
export function optionPicture(option: DesignOption): Promise<Buffer> {
  const { id, category, name, gender, traits } = option;
  return remember(`option ${id}`, () => {
    const tones = swatchTones(option);
    // The most specific crop wins: an `ACCESSORY` named "scarf" gets [0, 80, 260] instead of the
    // head, and an option found in no table falls back to the head.
    const cutout = traits.outfit ? CLOTHES : (ownCutouts[name] ?? cutouts[category] ?? HEAD);
    const look = lookWith({ ...(gender && { gender }), ...traits });
    return rasterize(tones ? swatch(tones) : cutOut(look, cutout, PIXELS), 'webp');
  });
}

function swatchTones({ traits: { hair, eyes, skin } }: DesignOption): Tones | undefined {
  // Hair goes before eyes, and eyes before skin. An undefined result means that there is no swatch
  // and the figure is drawn.
  if (hair?.[0]) return hairTones[hair[0]];
  if (eyes?.[0]) return eyeTones[eyes[0]];
  return skin && skinTones[skin];
}

function swatch([light, base, dark]: Tones): string {
  // The base tone stays flat from 35% to 70%, with the light and dark tones fading in at the ends.
  const paint = linear([light, `${base} 35%`, `${base} 70%`, dark], -25);
  const shine =
    'fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="16" stroke-linecap="round"';
  return svgDocument(
    PIXELS,
    PIXELS,
    rect(0, 0, PIXELS, PIXELS, 0, `fill="${paint}"`) + path('M52 116 Q64 68 112 52', shine),
  );
}
