import { HoldingDiamonds } from '@/features/diamond_and_ticket/presentation/holding_diamonds';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import styles from './upscale_box.module.css';
import { UpscaleButton } from './upscale_button';
import { upscaleStart } from './upscale_start';

/** Offers an upscale below a finished picture. */
export function UpscaleBox({ picture }: { readonly picture: GeneratedImage }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <section className={styles.box}>
      <h2 className={styles.title}>{l10n.enhanceIllustration}</h2>
      <UpscaleButton picture={picture} onStart={() => upscaleStart(context, ref, picture)} />
      <HoldingDiamonds horizontalPadding={0} showTicket />
    </section>
  );
}
