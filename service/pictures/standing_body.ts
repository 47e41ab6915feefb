/*
 * Draws the body of a standing person as an SVG fragment, with the clothes chosen by words in the
 * text. The parts go from back to front: shadow, legs, shoes, arms, sleeves, and last the garment,
 * which hides the upper ends of the limbs.
 */
import { mix } from './color';
import { INK, type Traits } from './traits';

/** Everything below the neck of a standing person, 600 wide and 900 high. */
export function standingBody({ text, isBoy, skin, cloth }: Traits): string {
  // A skirt is the default for anyone who is not a boy; one of these words anywhere in the text
  // replaces it with trousers.
  const hasSkirt = !isBoy && !/armor|hoodie|trousers|jacket/.test(text);
  // A dress leaves the arms bare unless a coat or kimono is named too.
  const hasSleeves = !/dress/.test(text) || /coat|kimono/.test(text);
  const legs = hasSkirt ? skin : mix(cloth, '#2b2f52', 0.72);
  const shoes = mix(cloth, '#2a1a2a', 0.7);
  // The outline is the same path stroked 9 wider underneath, which leaves 4.5 visible on either
  // side.
  const limb = (path: string, color: string, width: number) =>
    `<path d="${path}" stroke="${INK}" stroke-width="${width + 9}"/><path d="${path}" stroke="${color}" stroke-width="${width}"/>`;
  const arms = ['M232 420C205 480 196 530 204 586', 'M372 420C400 480 410 530 400 586'];
  const sleeves = ['M232 420C214 462 204 492 201 520', 'M372 420C391 462 401 492 404 520'];
  const body = hasSkirt
    ? 'M246 384C226 390 214 404 212 424L238 520C222 580 196 640 176 690Q302 742 428 690C408 640 382 580 366 520L392 424C390 404 378 390 358 384Z'
    : 'M246 384C226 390 214 404 212 424L232 520L226 626Q302 650 378 626L372 520L392 424C390 404 378 390 358 384Z';
  return `<ellipse cx="302" cy="868" rx="150" ry="16" fill="#43303f" opacity=".15"/>
    <g fill="none" stroke-linecap="round">
      ${limb('M272 610V838', legs, 40)}${limb('M332 610V838', legs, 40)}
      ${limb('M272 846H254', shoes, 30)}${limb('M332 846H350', shoes, 30)}
      ${arms.map((arm) => limb(arm, skin, 28)).join('')}
      ${hasSleeves ? sleeves.map((sleeve) => limb(sleeve, cloth, 36)).join('') : ''}
    </g>
    <path d="${body}" fill="${cloth}" stroke="${INK}" stroke-width="4.5" stroke-linejoin="round"/>
    ${hasSkirt ? `<path d="M238 520Q302 540 366 520" stroke="${mix(cloth, INK, 0.45)}" stroke-width="9" fill="none"/>` : ''}`;
}
