/*
 * Shows a lock, the reason why writing is closed and, where following would open the room, a
 * button that does so. The button calls `followCreator`, which changes the same
 * `chatRoomDetailProvider` that the banner watches.
 */
import { LockSimpleIcon } from '@phosphor-icons/react/dist/csr/LockSimple';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { chatRoomDetailProvider } from '../../state/chat_messages_state';
import { followCreator } from './room_actions';
import styles from './room_banner.module.css';

/** Covers the field of a room in which the person can't write, and explains why. */
export function RoomBanner({ roomId }: { readonly roomId: string }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // True means that a follow is what's lacking, so the text names followers and the button
  // appears. False means that no new message can be sent at all, so there is no button to offer.
  const { isUse } = useWatch(chatRoomDetailProvider(roomId));
  return (
    <div className={styles.banner} role="status">
      <p className={styles.reason}>
        <LockSimpleIcon weight="bold" className={styles.icon} />
        {isUse ? l10n.messageByFollowersOnly : l10n.cannotSendNewMessage}
      </p>
      {isUse && (
        <AppOutlinedButton
          width={s(293)}
          height={s(40)}
          text={l10n.followTheCreator}
          onPressed={() => void followCreator(context, ref, roomId)}
        />
      )}
    </div>
  );
}
