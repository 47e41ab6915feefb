import type { AiModel, Limits } from '@/features/gen_common/ai_model/domain/ai_model';
import { isRecommended, recommendedMiddle } from '@/features/gen_common/ai_model/domain/limits';
import { ResetButton } from '@/features/gen_common/ai_model/presentation/reset_button';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CustomSlider } from '@/shared/presentation/fields/custom_slider';
import { AppHeadline } from '@/shared/presentation/layout/app_headline';
import { useProviderRef, useWatch } from '@/state/react';
import type { T2iInputProvider } from '../state/t2i_input_notifier';
import styles from './t2i_tab_other_setting.module.css';

interface Props {
  readonly input: T2iInputProvider;
  readonly model: AiModel;
}

/** The number of steps, and how strictly the model follows the prompt. */
export function T2iTabOtherSetting({ input, model: { stepLimits, scaleLimits } }: Props) {
  const l10n = useL10n();
  const notifier = useProviderRef().notifier(input);
  const steps = useWatch(input, (value) => value.steps);
  const scale = useWatch(input, (value) => value.scale);
  return (
    <section className={styles.section}>
      <SectionTitle title={l10n.detailedSettings} />
      <NumberSetting
        title={l10n.steps}
        guideText={l10n.stepsGuide}
        value={steps}
        limits={stepLimits}
        onChanged={(value) => notifier.updateSteps(value)}
      />
      <NumberSetting
        title={l10n.scale}
        guideText={l10n.scaleGuide}
        value={scale}
        limits={scaleLimits}
        onChanged={(value) => notifier.updateScale(value)}
      />
    </section>
  );
}

interface SettingProps {
  readonly title: string;
  readonly guideText: string;
  readonly value: number;
  readonly limits: Limits;
  readonly onChanged: (value: number) => void;
}

function NumberSetting({ title, guideText, value, limits, onChanged }: SettingProps) {
  const l10n = useL10n();
  const recommended = isRecommended(value, limits) ? l10n.recommendGuide : '';
  return (
    <div>
      <div className={styles.line}>
        <AppHeadline
          title={`${title}: ${Math.floor(value)} ${recommended}`}
          guideTitle={title}
          guideText={guideText}
        />
        <ResetButton onPressed={() => onChanged(recommendedMiddle(limits))} />
      </div>
      <CustomSlider
        label={title}
        value={value}
        min={limits.min}
        max={limits.max}
        onChanged={onChanged}
      />
    </div>
  );
}
