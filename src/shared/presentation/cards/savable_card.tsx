import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { type ReactNode, useRef } from 'react';
import { captureElement } from '@/platform/capture';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { useBusyAction } from '../buttons/use_busy_action';
import { qrCodeSave } from '../pictures/save_image';
import { showLoading } from '../toasts/show_loading';
import { showToast } from '../toasts/show_toast';
import styles from './savable_card.module.css';

interface Props {
  /** Shown when the card has been saved. */
  readonly savedMessage: string;
  readonly children: ReactNode;
}

/** A card with a button that saves it to the device as a picture. */
export function SavableCard({ savedMessage, children }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const card = useRef<HTMLDivElement>(null);
  const { isBusy, run } = useBusyAction(() => save(context, ref, card.current!, savedMessage));
  return (
    <div className={styles.column}>
      <div ref={card} className={styles.saved}>
        {children}
      </div>
      <button type="button" className={styles.save} aria-disabled={isBusy} onClick={run}>
        <span className={styles.circle}>
          <DownloadSimpleIcon weight="fill" />
        </span>
        {l10n.save}
      </button>
    </div>
  );
}

async function save(context: BuildContext, ref: Ref, card: HTMLElement, message: string) {
  const loading = showLoading(context, context.l10n.loading);
  try {
    const picture = await captureElement(card);
    if (context.mounted) await qrCodeSave(context, ref, picture, message);
  } catch (error) {
    console.debug(`The card could not be captured: ${error}`);
    if (context.mounted) showToast(context, ref, context.l10n.error, { type: 'error' });
  } finally {
    loading.close();
  }
}
