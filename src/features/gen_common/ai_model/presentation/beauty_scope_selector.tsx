/*
 * Lets the user set the beauty scope with a slider, a reset button and a help dialog. The parent
 * owns the value, and both the slider and the reset report through `onChanged`; the reset sends
 * the recommended maximum. Everything here is on the slider's scale.
 */
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CustomSlider } from '@/shared/presentation/fields/custom_slider';
import { useProviderRef } from '@/state/react';
import { frontendValues } from '../../domain/beauty_scope';
import { FeatureUnavailableWidget } from '../../presentation/feature_unavailable_widget';
import { SectionTitle } from '../../presentation/section_title';
import type { AiModel } from '../domain/ai_model';
import { isRecommended } from '../domain/limits';
import styles from './beauty_scope_selector.module.css';
import { ResetButton } from './reset_button';
import { showScopeInformationDialog } from './scope_information_dialog';

interface Props {
  readonly model: AiModel;
  /** On the slider's scale. */
  readonly beautyScope: number;
  readonly onChanged: (beautyScope: number) => void;
  /** False if a theme has fixed it. */
  readonly isUsersChoice: boolean;
}

export function BeautyScopeSelector({ model, beautyScope, onChanged, isUsersChoice }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const name = ref.read(abTestConfigProvider).beautyScopeName(context);
  // The conversion inverts the scale: service limits of -0.5 to 0.5 with 0 to 0.25 recommended
  // become 0 to 200 with 50 to 100 recommended. The value must be compared with these, not with
  // the model's own limits.
  const limits = frontendValues(model.beautyScopeLimits);
  // Undefined means that the model has no objection. A theme's notice takes precedence over this
  // one below.
  const modelNotice = model.supportsBeautyScope ? undefined : l10n.beautyScopeUnavailable(name);
  const guide = isRecommended(beautyScope, limits) ? l10n.recommendGuide : '';
  return (
    <section className={styles.section}>
      <SectionTitle title={name} onHelp={() => showScopeInformationDialog(context, ref)} />
      <FeatureUnavailableWidget
        message={isUsersChoice ? modelNotice : l10n.themeBeautyScopeUnavailable(name)}
      >
        <div className={styles.value}>
          {Math.trunc(beautyScope)} {guide}
          <ResetButton onPressed={() => onChanged(limits.recommendedMax)} />
        </div>
        <CustomSlider label={name} value={beautyScope} {...limits} onChanged={onChanged} />
      </FeatureUnavailableWidget>
    </section>
  );
}
