/*
 * Shows a full-width button, outlined or elevated, that passes its entry to enterChatRoom when
 * pressed.
 */
import { ChatCircleDotsIcon } from '@phosphor-icons/react/dist/csr/ChatCircleDots';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { type ChatRoomEntry, enterChatRoom } from './enter_chat_room';

interface Props extends ChatRoomEntry {
  readonly isOutlined?: boolean;
  readonly label?: string;
}

/**
 * Everything except isOutlined and label is passed on as the entry, so a new prop that only
 * concerns the looks must be taken out here as well.
 */
export function ChatRoomEntryButton({ isOutlined = false, label, ...entry }: Props) {
  const l10n = useL10n();
  // Hooks can't be called in the press handler, so context and ref are fetched while rendering.
  const context = useBuildContext();
  const ref = useProviderRef();
  const enter = () => enterChatRoom(context, ref, entry);
  const face = {
    text: label ?? l10n.sendMessage,
    icon: <ChatCircleDotsIcon weight="bold" style={{ fontSize: s(20) }} />,
    width: '100%',
    height: s(48),
  };
  return isOutlined ? (
    <AppOutlinedButton {...face} isIconLeading onPressed={enter} />
  ) : (
    <AppElevatedButton {...face} holds={false} onPressed={enter} />
  );
}
