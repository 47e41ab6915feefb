import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { s } from '@/shared/themes/scale';
import styles from './price.module.css';

/** What a press costs: tickets where the user holds enough of them, else diamonds. */
export interface PriceToPay {
  readonly kind: 'tickets' | 'diamonds';
  readonly amount: number;
}

export function Price({ price }: { readonly price: PriceToPay }) {
  return (
    <span className={styles.price}>
      {price.kind === 'tickets' ? (
        <TicketImage width={s(28)} inverted={false} />
      ) : (
        <SketchLogoIcon size={16} weight="bold" />
      )}
      {price.amount}
    </span>
  );
}
