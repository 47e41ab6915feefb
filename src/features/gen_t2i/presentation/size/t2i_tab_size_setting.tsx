import { useState } from 'react';
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { showGuide } from '@/shared/presentation/layout/app_headline';
import { adjustImageSize, isPreset, isSameSize, presetSizes } from '../../domain/picture_sizes';
import { ImageSizeFieldGroup } from './image_size_field_group';
import { SizeButton } from './size_button';
import styles from './t2i_tab_size_setting.module.css';

interface Props {
  readonly imageSize: GenerationImageSize;
  readonly onChanged: (imageSize: GenerationImageSize) => void;
  /** Whether the model supports custom sizes. */
  readonly supportsCustomSize: boolean;
}

export function T2iTabSizeSetting({ imageSize, onChanged, supportsCustomSize }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  // A custom size may happen to equal a preset.
  const [staysCustom, setStaysCustom] = useState(false);
  const isCustom = supportsCustomSize && (staysCustom || !isPreset(imageSize, supportsCustomSize));
  const customize = (size: GenerationImageSize) => {
    setStaysCustom(true);
    onChanged(size);
  };
  return (
    <section className={styles.section}>
      <SectionTitle
        title={l10n.size}
        onHelp={() => showGuide(context, l10n.size, l10n.sizeOptionGuide)}
      />
      <div className={styles.tiles}>
        {presetSizes(supportsCustomSize).map((preset) => (
          <SizeButton
            key={preset.width}
            imageSize={preset}
            isSelected={!isCustom && isSameSize(preset, imageSize)}
            onTap={() => {
              setStaysCustom(false);
              onChanged(preset);
            }}
          />
        ))}
        {supportsCustomSize && (
          <SizeButton isSelected={isCustom} onTap={() => customize(adjustImageSize(imageSize))} />
        )}
      </div>
      {isCustom && <ImageSizeFieldGroup imageSize={imageSize} onChanged={customize} />}
    </section>
  );
}
