/*
 * Shows the settings of a room's character and offers to delete the chat. The character comes from
 * `characterDetailsProvider`, and whether the room can be used from `chatRoomDetailProvider`,
 * which the chat itself fills. `isMe` from the route decides how much is shown: the owner sees the
 * private facts and may edit, others see the public ones. Deleting is left to a dialog.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { UserCircleGearIcon } from '@phosphor-icons/react/dist/csr/UserCircleGear';
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { convertToBulletedListInCharacterDetail } from '@/features/character/domain/dialogue';
import { Language } from '@/features/character/domain/language';
import { CharacteristicColumn } from '@/features/character/presentation/characteristic_column';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { useBuildContext } from '@/router';
import { CharacterEditRoute, type ChatRoomSettingRouteArgs, UserRouteRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useWatch } from '@/state/react';
import { chatRoomDetailProvider } from '../../state/chat_messages_state';
import { useRoomTitle } from '../use_room_title';
import styles from './chat_room_setting_page.module.css';
import { showDeleteChatDialog } from './delete_chat_dialog';

export function ChatRoomSettingPage(props: ChatRoomSettingRouteArgs) {
  const { roomId, characterId, isMe } = props;
  const context = useBuildContext();
  const l10n = useL10n();
  // Prefers the name in the room list to the one in the route, so a character renamed in the
  // meantime has its new name here.
  const roomTitle = useRoomTitle(props);
  const detail = useWatch(characterDetailsProvider(characterId));
  // The detail is the empty one until the room's first page of messages has loaded. This page
  // doesn't load it, so it relies on the chat having done so.
  const { isUse } = useWatch(chatRoomDetailProvider(roomId));
  // Offered if the character is the person's own and the room is still in use; either one alone
  // isn't enough.
  const edit = () => context.push(CharacterEditRoute({ characterId }));
  return (
    <AppPage head={<AppBar isLow title={roomTitle} />} className={styles.body} hasCards>
      <h2 className={styles.heading}>{isMe ? l10n.character : l10n.character2}</h2>
      <section className={styles.card}>
        <div className={styles.row}>
          <span className={styles.badge}>
            <UserCircleGearIcon weight="bold" />
          </span>
          <h3 className={styles.name}>{l10n.settings}</h3>
          {isMe && isUse && (
            <button type="button" className={styles.edit} onClick={edit}>
              {l10n.doEdit}
              <CaretRightIcon weight="bold" />
            </button>
          )}
        </div>
        <Facts detail={detail} isMe={isMe} />
      </section>
      <h2 className={styles.heading}>{l10n.others}</h2>
      <button
        type="button"
        className={styles.delete}
        onClick={() => showDeleteChatDialog(context, roomId)}
      >
        <span className={styles.trash}>
          <TrashIcon weight="bold" />
        </span>
        <span className={styles.name}>{l10n.tryDelete}</span>
        <CaretRightIcon weight="bold" color="var(--icons-low-emphasis)" />
      </button>
    </AppPage>
  );
}

/**
 * The example dialogue and the personality are the creator's own notes on the character, so they
 * are drawn for `isMe` only. The language goes through two steps, from its code to a name and from
 * that to the displayed name.
 */
function Facts({ detail, isMe }: { readonly detail: CharacterDetail; readonly isMe: boolean }) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  // The default gives the bulleted list an empty array to work on when the character has no sample
  // sentences.
  const { authorUsername: username, sampleSentence = [] } = detail;
  // Takes undefined too, because a fact can be missing; its label is drawn all the same.
  const fact = (label: string, value: string | undefined) => (
    <CharacteristicColumn label={label} value={value} spacing={12} />
  );
  // The button is disabled without a username. The check here repeats that for the compiler, since
  // the route needs a string that is present.
  const openCreator = () => username && router.push(UserRouteRoute({ username }));
  return (
    <div className={styles.facts}>
      {fact(l10n.publicProfile, detail.characterProfile)}
      {isMe && fact(l10n.exampleDialogue, convertToBulletedListInCharacterDetail(sampleSentence))}
      {isMe && fact(l10n.characterSettingsWorldView, detail.personality)}
      {fact(l10n.language, Language.nameToDisplayedName(Language.codeToName(detail.language)))}
      <button type="button" className={styles.creator} disabled={!username} onClick={openCreator}>
        {fact(l10n.creator, username)}
      </button>
    </div>
  );
}
