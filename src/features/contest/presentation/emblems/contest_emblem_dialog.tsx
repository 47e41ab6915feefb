/*
 * Shows the details of one emblem in a dialog. The emblem passed in contributes only its id; the
 * rest is loaded through a provider that takes this id and the holder. The body follows the
 * provider's state, and `Detail` takes over once the data is there.
 */
import {
  type Emblem,
  type EmblemDetail,
  type EmblemHolder,
  type EmblemType,
  emblemTerm,
  emblemTitle,
} from '@/features/profile/domain/emblem';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { emblemDetailsStateProvider } from '../../state/emblem_details';
import { LoadingRing } from '../loading_ring';
import styles from './contest_emblem_dialog.module.css';

interface Props {
  /**
   * Only `emblemId` is read from it. The picture, points and user shown come from the loaded
   * detail.
   */
  readonly emblem: Emblem;
  readonly holder: EmblemHolder;
}

export function ContestEmblemDialog({ emblem: { emblemId }, holder }: Props) {
  const l10n = useL10n();
  const names = useControlNames();
  // The id alone doesn't select the details, the holder is needed as well. The checks on `kind`
  // below exclude one another, so the ring, the message and the details never show together.
  const detail = useWatch(emblemDetailsStateProvider({ emblemId, holder }));
  return (
    <AppDialog
      title={<span className={styles.name}>{names.emblem}</span>}
      radius={0}
      className={styles.dialog}
      // The dialog has no background of its own, so taps beside its content must reach the barrier.
      style={{ background: 'none', pointerEvents: 'none' }}
    >
      {detail.kind === 'loading' && <LoadingRing />}
      {detail.kind === 'error' && (
        <p className={styles.failure} role="alert">
          {l10n.errorOccurred}
        </p>
      )}
      {detail.kind === 'data' && <Detail detail={detail.value} type={holder.type} />}
    </AppDialog>
  );
}

/**
 * Rendered only with loaded data, so it needs no empty state. `type` comes from the holder, not
 * from the detail, and helps to form the heading. A `point` of 120 reads "120pt".
 */
function Detail({ detail, type }: { readonly detail: EmblemDetail; readonly type: EmblemType }) {
  const l10n = useL10n();
  return (
    <>
      <div className={styles.picture}>
        <ContainNetworkImage url={detail.s3} size={s(256)} />
      </div>
      <div className={styles.card}>
        <h3 className={styles.title}>{emblemTitle(detail, type, l10n)}</h3>
        <dl className={styles.lines}>
          <EmblemDetailListItem label={l10n.eventPeriod} value={emblemTerm(detail)} />
          <EmblemDetailListItem label={l10n.getPoints} value={`${detail.point}pt`} />
          <EmblemDetailListItem label={l10n.postUser} value={detail.username} />
        </dl>
      </div>
    </>
  );
}

/**
 * Returns a fragment without a wrapper, so that the term and its value become direct children of
 * the `dl` in `Detail`.
 */
function EmblemDetailListItem(props: { readonly label: string; readonly value: string }) {
  return (
    <>
      <dt>{props.label}</dt>
      <dd className={styles.value}>{props.value}</dd>
    </>
  );
}
