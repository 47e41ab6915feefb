import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { type Length, s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import { Price, usePriceToPay } from '../../presentation/price';
import { upscalePrice } from '../domain/upscale_rules';
import styles from './upscale_button.module.css';

interface Props {
  readonly picture: GeneratedImage;
  readonly onStart: Action;
  readonly height?: Length;
}

/** Offers an upscale with its price, or shows its progress. */
export function UpscaleButton({
  picture: { aiModelId, upScaleStatus },
  onStart,
  height = s(48),
}: Props) {
  const l10n = useL10n();
  const config = useProviderRef().read(abTestConfigProvider);
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  const toPay = usePriceToPay(upscalePrice(config, aiModelId), aiModelId);
  const isOffered = upScaleStatus === 'notUpScaled';
  const progress =
    upScaleStatus === 'upScaleInProgress' ? (
      <>
        {l10n.upScaling}
        <AppCircularProgressIndicator radius={8} strokeWidth={2} color="currentColor" />
      </>
    ) : (
      l10n.upscaleDone
    );
  return (
    <AppElevatedButton
      width="100%"
      height={height}
      color="var(--ticket)"
      isGradient={toPay.kind === 'diamonds'}
      waitSeconds={6}
      onPressed={isOffered && balance !== undefined ? onStart : undefined}
      child={
        <span className={styles.label}>
          {isOffered ? (
            <>
              {l10n.upscale}
              <Price price={toPay} />
            </>
          ) : (
            progress
          )}
        </span>
      }
    />
  );
}
