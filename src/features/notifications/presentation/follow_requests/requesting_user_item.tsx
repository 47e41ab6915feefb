import type { MouseEvent } from 'react';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { resultOf } from '@/shared/domain/result';
import { useL10n } from '@/shared/l10n/use_l10n';
import { tellFailure } from '@/shared/presentation/app_async_action';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import type { FollowRequestingUser } from '../../domain/follow_requesting_user';
import { answerOnce } from '../../state/follow_requests';
import styles from './requesting_user_item.module.css';

const outlined = {
  height: s(32),
  fontSize: s(10),
  padding: 0,
  foregroundColor: 'var(--text-high-emphasis-on-gray)',
  borderColor: 'var(--border-accent-gray)',
};

export function RequestingUserItem({ user }: { readonly user: FollowRequestingUser }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { username, name, iconS3, isAccepted } = user;
  const send = (answer: 'accept' | 'decline') =>
    tellFailure(
      context,
      ref,
      resultOf(() => answerOnce(ref, answer, username)),
    );
  return (
    <li className={styles.row}>
      <button
        type="button"
        className={styles.person}
        onClick={() => void context.router.push(UserRouteRoute({ username }))}
      >
        <AppRoundImage url={iconS3[1] ?? ''} size={s(40)} />
        <span className={styles.names}>
          <span className={styles.name}>{name}</span>
          <span className={styles.username}>{username}</span>
        </span>
      </button>
      <div className={styles.answers} onClickCapture={ignoreSecondTap}>
        {isAccepted ? (
          <AppOutlinedButton {...outlined} text={l10n.confirmedFollowRequest} width={s(150)} />
        ) : (
          <>
            <AppElevatedButton
              text={l10n.confirmFollowRequest}
              width={s(76)}
              height={s(32)}
              fontSize={s(10)}
              padding={`0 ${s(4)}`}
              holds={false}
              onPressed={() => send('accept')}
            />
            <AppOutlinedButton
              {...outlined}
              text={l10n.declineFollowRequest}
              width={s(76)}
              onPressed={() => send('decline')}
            />
          </>
        )}
      </div>
    </li>
  );
}

/** When a request is removed the next one moves up, and a double tap would hit that one. */
function ignoreSecondTap(event: MouseEvent): void {
  if (event.detail > 1) event.stopPropagation();
}
