import { type Ref as ReactRef, useEffect, useRef } from 'react';
import { preload } from 'react-dom';
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { useBuildContext } from '@/router';
import { useObservable } from '@/router/use_observable';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { imageToShow } from '@/shared/presentation/pictures/image_to_show';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import type { GenerateType } from '../domain/generate_type';
import type { GenerationRequest } from '../domain/generation_request';
import type { GenerationSettings } from '../domain/requested_picture';
import styles from './generate_button_v2.module.css';
import { onGenerateButtonPressed } from './on_generate_button_pressed';
import { Price, type PriceToPay, usePriceToPay } from './price';

interface Props extends GenerationSettings {
  readonly place: GenerateType;
  /** The price of one picture, in diamonds. */
  readonly price: number;
  /** The model that the screen shows; a theme may have fixed it. */
  readonly aiModelId: number;
  readonly onGenerate: GenerationRequest;
  /** Replaces the standard label. */
  readonly customLabel?: string | undefined;
  readonly showPrice?: boolean;
  readonly disabled?: boolean;
  /** The element that a tutorial can highlight. */
  readonly ref?: ReactRef<HTMLDivElement>;
}

/** Starts a generation and shows its price. The service decides what is actually charged. */
export function GenerateButtonV2({
  place,
  price,
  aiModelId,
  onGenerate,
  customLabel,
  showPrice = true,
  disabled = false,
  ref: element,
  ...settings
}: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const lastStart = useRef<Date>(undefined);
  const balance = useWatch(asyncDiamondProvider, knownBalance);
  const { isUploading } = useObservable(context.form);

  const toPay = usePriceToPay(price, aiModelId);
  const isTicket = toPay.kind === 'tickets';
  usePriceNotice(price, toPay);

  const press = () => {
    const isShown = nextPaint();
    // Loaded now, so that the waiting view has its picture when the service has answered.
    void isShown.then(() => preload(imageToShow, { as: 'image' }));
    return onGenerateButtonPressed(context, ref, {
      ...settings,
      place,
      aiModelId,
      hasTicket: balance !== undefined && balance.hasTicketCount >= 1,
      lastStart,
      request: onGenerate,
      isShown,
    });
  };
  const label = isTicket ? l10n.createIllustrationWithTicket : l10n.createIllustrationWithDiamond;
  return (
    <div ref={element}>
      <AppElevatedButton
        width="100%"
        height={s(48)}
        color="var(--ticket)"
        isGradient={!isTicket}
        // Held once the cool-down is over.
        holds={false}
        onPressed={disabled || isUploading || balance === undefined ? undefined : press}
        child={
          <span className={styles.label}>
            {customLabel ?? label}
            {showPrice && <Price price={toPay} />}
          </span>
        }
      />
    </div>
  );
}

/** Lets the button show the press before the work starts, even on slow phones. */
function nextPaint(): Promise<void> {
  return new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
}

/** Shows a notice when a changed setting makes a free picture cost something. */
function usePriceNotice(price: number, toPay: PriceToPay): void {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const shownBefore = useRef<number>(undefined);
  const isTicket = toPay.kind === 'tickets';
  useEffect(() => {
    const wasFree = shownBefore.current === 0;
    shownBefore.current = price;
    if (!wasFree || price === 0) return;
    const message = isTicket ? l10n.consumeTicket : l10n.consumeDiamond;
    showToast(context, ref, message, { type: isTicket ? 'ticket' : 'diamond', height: s(170) });
  }, [price, isTicket, l10n, context, ref]);
}
