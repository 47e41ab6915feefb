/*
 * Shows a foldable pair of pictures, before and after, with a numbered button for each example of
 * the given type. The number of the chosen example is the only state, and both the pressed button
 * and the two pictures follow from it.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { useState } from 'react';
import type { I2iType } from '@/features/gen_common/domain/i2i_type';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './example_expansion_tile.module.css';

const { i2i } = assets.examplePicture;

type Example = readonly [before: string, after: string];

/**
 * Two pairs for each type. `depth` and `canny` show the same picture before, so only the one after
 * is unique within a type, and it serves as the key of the buttons.
 */
const examples: Readonly<Record<I2iType, readonly Example[]>> = {
  normal: [
    [i2i.i2iBefore, i2i.overall0After],
    [i2i.overall1Before, i2i.overall1After],
  ],
  depth: [
    [i2i.i2iBefore, i2i.depth0After],
    [i2i.i2iBefore, i2i.depth1After],
  ],
  canny: [
    [i2i.i2iBefore, i2i.canny0After],
    [i2i.i2iBefore, i2i.canny1After],
  ],
};

/** Two examples of what a type does to a picture. */
export function ExampleExpansionTile({ type }: { readonly type: I2iType }) {
  const l10n = useL10n();
  // Starts with the first example. `TypeTile` mounts this component only while its type is
  // selected, so coming back to a type starts at the first one again.
  const [chosen, setChosen] = useState(0);
  // The index comes from the buttons made from this same list, or is 0, so the pair exists as long
  // as no type has an empty list.
  const [before, after] = examples[type][chosen]!;
  return (
    <details className={styles.tile} open>
      <summary className={styles.title}>
        {l10n.illustrateExample}
        <CaretDownIcon className={styles.caret} weight="bold" />
      </summary>
      <div className={styles.pills}>
        {examples[type].map(([, picture], index) => (
          <button
            key={picture}
            type="button"
            className={styles.pill}
            aria-pressed={index === chosen}
            onClick={() => setChosen(index)}
          >
            {l10n.illustrationExample}
            {index + 1}
          </button>
        ))}
      </div>
      <div className={styles.pictures}>
        <Figure caption="before" picture={before} />
        <img className={styles.arrow} src={assets.items.grayArrow} alt="" />
        <Figure caption="after" picture={after} />
      </div>
    </details>
  );
}

/**
 * The caption already tells which picture this is, so the image has an empty `alt`.
 */
function Figure({ caption, picture }: { readonly caption: string; readonly picture: string }) {
  return (
    <figure className={styles.figure}>
      <figcaption>{caption}</figcaption>
      <img className={styles.picture} src={picture} alt="" />
    </figure>
  );
}
