/*
 * Draws one kind of candy in the voting dialog, with its worth, a button and the number held. It
 * keeps no state and sends nothing itself: a press runs the `onVote` action that the dialog passes
 * in.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import type { ContestVoteItem } from '../../domain/contest_vote_item';
import { halloweenColorGradient } from '../halloween_color_gradient';
import styles from './contest_vote_item_widget.module.css';

interface Props {
  readonly item: ContestVoteItem;
  readonly onVote: Action;
}

export function ContestVoteItemWidget({ item: { s3, name, point, quantity }, onVote }: Props) {
  const l10n = useL10n();
  // With a `quantity` of 0 the button gets no handler, so candy that has run out stays in the list
  // but can't be used for a vote. With 3 held at 2 points, the row shows "× 2pt" and a 3 after the
  // label.
  return (
    <li className={styles.item}>
      <div className={styles.picture}>
        <FitNetworkImage url={s3} size={s(40)} alt={name} />
      </div>
      <span className={styles.worth}>× {point}pt</span>
      <AppElevatedButton
        text={l10n.vote}
        width={s(78)}
        height={s(32)}
        padding={`0 ${s(6)}`}
        fontSize={s(12)}
        isGradient
        gradient={halloweenColorGradient('top')}
        onPressed={quantity > 0 ? onVote : undefined}
      />
      <span className={styles.held}>
        {l10n.numberOfHoldings}: {quantity}
      </span>
    </li>
  );
}
