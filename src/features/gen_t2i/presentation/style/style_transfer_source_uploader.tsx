import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { ResetButton } from '@/features/gen_common/ai_model/presentation/reset_button';
import { FeatureUnavailableWidget } from '@/features/gen_common/presentation/feature_unavailable_widget';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import {
  AddPictureBox,
  RemovePictureButton,
} from '@/features/gen_common/upload/presentation/picture_slots';
import { uploadAndResizeMultiImage } from '@/features/gen_common/upload/presentation/upload_and_resize_image';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CustomSlider } from '@/shared/presentation/fields/custom_slider';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { mostStyleImages } from '../../domain/t2i_input';
import type { T2iInputProvider } from '../../state/t2i_input_notifier';
import { showStyleTransferInformationDialog } from './style_transfer_information_dialog';
import styles from './style_transfer_source_uploader.module.css';

const recommendedScale = 0.8;
const slots = Array.from({ length: mostStyleImages }, (_, slot) => slot);

interface Props {
  readonly input: T2iInputProvider;
  readonly model: AiModel;
}

/** The pictures whose style is transferred, and how strongly. */
export function StyleTransferSourceUploader({ input, model }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const isTwoShot = useWatch(input, (value) => value.isTwoShot);
  const percent = useWatch(input, (value) => Math.round(value.styleExtractionScale * 100));
  const setScale = (scale: number) => ref.notifier(input).updateStyleExtractionScale(scale);
  const modelNotice = model.supportsStyleTransfer ? undefined : l10n.styleTransferUnavailable;
  return (
    <section>
      <SectionTitle
        title={l10n.styleTransfer}
        onHelp={() => showStyleTransferInformationDialog(context, ref)}
      />
      <FeatureUnavailableWidget
        message={isTwoShot ? l10n.styleTransferUnavailableWhenTwoShot : modelNotice}
      >
        <p className={styles.note}>{l10n.styleSourceMaxImages}</p>
        <StylePictures input={input} />
        <div className={styles.value}>
          {l10n.styleTransferScale}: {percent}
          <ResetButton onPressed={() => setScale(recommendedScale)} />
        </div>
        <CustomSlider
          label={l10n.styleTransferScale}
          value={percent}
          min={0}
          max={120}
          onChanged={(value) => setScale(value / 100)}
        />
      </FeatureUnavailableWidget>
    </section>
  );
}

function StylePictures({ input }: Pick<Props, 'input'>) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const urls = useWatch(input, (value) => value.styleImageUrls);
  const add = () =>
    void uploadAndResizeMultiImage(context, ref, mostStyleImages - urls.length, (uploaded) =>
      ref.notifier(input).addStyleImageUrls(uploaded),
    );
  const addBox = <AddPictureBox label={l10n.buttonAlbum} onPressed={add} />;
  if (urls.length === 0) return <div className={styles.empty}>{addBox}</div>;
  return (
    <div className={styles.slots}>
      {slots.map((slot) => (
        <div key={urls[slot] ?? slot} className={styles.slot}>
          {urls[slot] === undefined ? (
            addBox
          ) : (
            <>
              <FitNetworkImage url={urls[slot]} size={s(104)} alt={l10n.styleTransfer} />
              <RemovePictureButton
                onPressed={() => ref.notifier(input).clearStyleImageUrls(slot)}
              />
            </>
          )}
        </div>
      ))}
    </div>
  );
}
