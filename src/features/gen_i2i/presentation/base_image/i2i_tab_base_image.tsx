/*
 * Shows the base picture or a box to add one, above a slider for how closely the result follows
 * it. The components keep no state of their own: they watch the same input provider and write
 * changes back through its notifier. `displayImageUrl` decides which picture appears. The type
 * decides which of two settings the slider edits, and whether the picture has a button to swap
 * views.
 */
import { SwapIcon } from '@phosphor-icons/react/dist/csr/Swap';
import { isControlNet } from '@/features/gen_common/domain/i2i_type';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import {
  AddPictureBox,
  RemovePictureButton,
} from '@/features/gen_common/upload/presentation/picture_slots';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CustomSlider } from '@/shared/presentation/fields/custom_slider';
import { AppHeadline } from '@/shared/presentation/layout/app_headline';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { displayImageUrl } from '../../domain/i2i_input';
import type { I2iInputProvider } from '../../state/i2i_input_notifier';
import styles from './i2i_tab_base_image.module.css';
import { showPictureSourceSheet } from './show_picture_source_sheet';

/** The sum of the slider, which shows how much of the base is kept, and of the strength. */
const ratioAndStrength = 120;

interface Props {
  readonly input: I2iInputProvider;
}

/** The user's picture, and how closely the new one follows it. */
export function I2iTabBaseImage({ input }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // A suggested picture counts as well, so the box to add one appears only when `displayImageUrl`
  // finds nothing to show.
  const url = useWatch(input, displayImageUrl);
  return (
    <section className={styles.section}>
      <SectionTitle title={l10n.uploadBaseImage} />
      <AppHeadline title={l10n.basedImage} guideText={l10n.guideBaseImage} />
      {url === undefined ? (
        <div className={styles.placeholder}>
          <AddPictureBox
            label={l10n.uploadBaseImage}
            onPressed={() => showPictureSourceSheet(context, ref, input)}
          />
        </div>
      ) : (
        <UploadedImage input={input} url={url} />
      )}
      <RatioSlider input={input} />
    </section>
  );
}

function UploadedImage({ input, url }: Props & { readonly url: string }) {
  const l10n = useL10n();
  const names = useControlNames();
  const notifier = useProviderRef().notifier(input);
  // For other types `displayImageUrl` ignores the display mode, so swapping would change nothing
  // on the screen.
  const hasTwoViews = useWatch(input, ({ i2iType }) => isControlNet(i2iType));
  return (
    <div className={styles.picture}>
      <ContainNetworkImage url={url} size={s(312)} alt={l10n.basedImage} />
      <RemovePictureButton onPressed={() => notifier.updateBaseImage(undefined)} />
      {hasTwoViews && (
        <button
          type="button"
          className={styles.toggle}
          aria-label={names.swap}
          onClick={() => notifier.toggleDisplayImageMode()}
        >
          <SwapIcon weight="bold" />
        </button>
      )}
    </div>
  );
}

/**
 * One slider for two settings. Both branches below supply the same four values, so the slider
 * itself doesn't need to know which setting it edits.
 */
function RatioSlider({ input }: Props) {
  const l10n = useL10n();
  const notifier = useProviderRef().notifier(input);
  const { i2iType, strength, conditioningScale } = useWatch(input);
  // Control types edit `conditioningScale` as it is, in steps of 10. The others edit `strength`
  // mirrored, because a higher strength keeps less of the base: a strength of 50 appears as 120 -
  // 50 = 70.
  const { value, max, step, onChanged } = isControlNet(i2iType)
    ? {
        value: conditioningScale,
        max: 100,
        step: 10,
        onChanged: (ratio: number) => notifier.updateConditioningScale(ratio),
      }
    : {
        value: ratioAndStrength - strength,
        max: 90,
        step: 1,
        // Reverses the mirroring: moving the slider to 90 stores a strength of 30, and moving it
        // to 30 stores 90. Both directions must use the same sum, or the handle would jump after
        // each change.
        onChanged: (ratio: number) => notifier.updateStrength(ratioAndStrength - ratio),
      };
  // Applies to both settings. With a sum of 120 and a maximum of 90, the mirrored strength covers
  // the same range of 30 to 90, so changing one of these numbers shifts the strengths a user can
  // choose.
  const min = 30;
  // Limiting the value affects the display only. A stored strength of 100 gives 20 and appears as
  // 30, but this code writes nothing back until `onChanged` is called.
  return (
    <CustomSlider
      label={l10n.conditioningScale}
      title={l10n.conditioningScale}
      guideText={l10n.conditioningScaleGuide}
      // The value of an earlier picture may be outside the slider's range.
      value={Math.min(Math.max(value, min), max)}
      min={min}
      max={max}
      step={step}
      onChanged={onChanged}
    />
  );
}
