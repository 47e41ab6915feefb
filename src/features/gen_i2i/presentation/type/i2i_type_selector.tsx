/*
 * Lists the available generation methods as tiles and marks the selected one, which also unfolds
 * its examples. A tap writes the type to the settings and then asks for the derived picture that
 * the type may need. The selection isn't kept here: it is read back from the provider, so the
 * tiles also follow changes made elsewhere.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { CircleIcon } from '@phosphor-icons/react/dist/csr/Circle';
import {
  describeI2iType,
  displayI2iType,
  type I2iType,
  i2iTypes,
  isControlNet,
} from '@/features/gen_common/domain/i2i_type';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import { hapticSelection } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppHeadline } from '@/shared/presentation/layout/app_headline';
import { useProviderRef, useWatch } from '@/state/react';
import type { I2iInputProvider } from '../../state/i2i_input_notifier';
import { preprocessBaseImage } from '../preprocess_base_image';
import { ExampleExpansionTile } from './example_expansion_tile';
import styles from './i2i_type_selector.module.css';

/** Selects what the new picture keeps of the user's. */
export function I2iTypeSelector({ input }: { readonly input: I2iInputProvider }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const selected = useWatch(input, (value) => value.i2iType);
  const { isCnetAbolished } = ref.read(abTestConfigProvider);
  // With `isCnetAbolished` set, types such as `depth` and `canny` drop out and `normal` remains.
  // Without it, the whole list is offered in the order of `i2iTypes`.
  const offered = i2iTypes.filter((type) => !(isCnetAbolished && isControlNet(type)));

  // The type has to be set first, because `preprocessBaseImage` reads it from the settings.
  // Tapping the selected type again is harmless when its picture is ready or in flight, and
  // requests it once more after a failure.
  const select = (type: I2iType) => {
    hapticSelection();
    ref.notifier(input).updateI2iType(type);
    void preprocessBaseImage(context, ref, input);
  };
  return (
    <section className={styles.section}>
      <SectionTitle title={l10n.chooseHowToi2i} />
      <AppHeadline title={l10n.generationMethod} />
      {offered.map((type) => (
        <TypeTile
          key={type}
          type={type}
          isSelected={type === selected}
          onTap={() => select(type)}
        />
      ))}
    </section>
  );
}

interface TileProps {
  readonly type: I2iType;
  readonly isSelected: boolean;
  readonly onTap: () => void;
}

/**
 * Draws one type without any state of its own. `|| undefined` makes React leave out
 * `data-selected` on the other tiles instead of writing `false`, so a style can test for the mere
 * presence of the attribute. The examples are mounted only for the selected tile, inside a wrapper
 * that is there for all tiles.
 */
function TypeTile({ type, isSelected, onTap }: TileProps) {
  const l10n = useL10n();
  return (
    <div className={styles.tile} data-selected={isSelected || undefined}>
      <button type="button" className={styles.line} aria-pressed={isSelected} onClick={onTap}>
        <span className={styles.mark}>
          {isSelected ? <CheckCircleIcon weight="fill" /> : <CircleIcon />}
        </span>
        <span className={styles.name}>{displayI2iType(type, l10n)}</span>
        <span className={styles.description}>{describeI2iType(type, l10n)}</span>
      </button>
      <div className={styles.fold}>{isSelected && <ExampleExpansionTile type={type} />}</div>
    </div>
  );
}
