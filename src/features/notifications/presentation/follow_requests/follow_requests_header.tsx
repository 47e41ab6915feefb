import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { useBuildContext } from '@/router';
import { FollowRequestsRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import { followRequestsProvider } from '../../state/follow_requests';
import styles from './follow_requests_header.module.css';

/** The only link to the follow requests. Renders nothing while there are none. */
export function FollowRequestsHeader() {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [first, ...others] = useWatch(followRequestsProvider).value ?? [];
  if (first === undefined) return null;
  const open = () => {
    ref.invalidate(followRequestsProvider);
    void router.push(FollowRequestsRoute);
  };
  return (
    <button type="button" className={styles.header} onClick={open}>
      <span className={styles.texts}>
        <span className={styles.title}>{l10n.followRequests}</span>
        <span className={styles.people}>
          <span className={styles.first}>{first.username}</span>{' '}
          {others.length > 0 && l10n.plusOthers(String(others.length))}
        </span>
      </span>
      <CaretRightIcon className={styles.chevron} />
    </button>
  );
}
