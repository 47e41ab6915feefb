/*
 * Puts together the page of one character. The outer component waits for the details and meanwhile
 * shows what needs none of them; the inner one then decides which buttons and which lists of posts
 * the viewer gets. Those choices depend on whose character it is, where the viewer came from, the
 * registration limit and a released feature. Each list is a feed of its own, chosen by the number
 * of its tab.
 */
import { useState } from 'react';
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { registrationLimit } from '@/features/character/domain/character_list_response';
import { WithDetail } from '@/features/character/presentation/with_detail';
import { charactersProvider } from '@/features/character/state/characters';
import { ChatRoomEntryButton } from '@/features/chat/presentation/chat_room_entry_button';
import { PostMasonry } from '@/features/post/presentation/lists/post_masonry';
import type { CharacterCardRouteArgs } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { GalleryTab } from '@/shared/presentation/navigation/gallery_tab';
import { useProviderRef, useWatch } from '@/state/react';
import { characterRelatedPostsProvider } from '../../state/character_related_posts';
import { EditCharacterButton, TwoShotButton } from './card_buttons';
import { CardHead } from './card_head';
import styles from './character_card_page.module.css';

/** A character's public page: its cover and profile, and the posts with it. */
export function CharacterCardPage(props: CharacterCardRouteArgs) {
  const { characterId, isMe, fromWhere } = props;
  // While the details are loading, an owner can already edit. Whether chatting is allowed depends
  // on the character's order, which isn't known yet, so the next page is told to show no message
  // button.
  const edit = isMe && (
    <EditCharacterButton
      characterId={characterId}
      fromWhere={fromWhere}
      showSendMessageButton={false}
    />
  );
  return (
    <WithDetail characterId={characterId} waitingFoot={edit}>
      {(detail) => <Card {...props} detail={detail} />}
    </WithDetail>
  );
}

/**
 * A component of its own, because its hooks and conditions may then rely on details that are
 * loaded.
 */
function Card(props: CharacterCardRouteArgs & { readonly detail: CharacterDetail }) {
  const { detail, characterId, isMe, fromWhere } = props;
  const ref = useProviderRef();
  const l10n = useL10n();
  const tabs = useAppTabs();
  const limit = useWatch(charactersProvider, registrationLimit);
  // Read once and kept as state, so the tabs don't appear or vanish while the page is open.
  const [hasTwoShots] = useState(() => ref.read(abTestConfigProvider).isTwoShotReleased);
  // Somebody who comes from the chat room gets no button to it. Of one's own characters, those at
  // or beyond the limit can't chat: with a limit of 3, orders 0 to 2 pass and 3 doesn't. The limit
  // doesn't apply to other people's characters.
  const mayChat = fromWhere !== 'chatroom' && (!isMe || detail.order < limit);

  // The lists and the page's refresh both get their feed here, so a refresh reloads the list of
  // the open tab and not the other one.
  const feedOf = (tab: number) =>
    characterRelatedPostsProvider({ characterId, displayType: tab === 0 ? 'author' : 'others' });
  const postsOf = (tab: number) => (
    <div className={styles.posts}>
      <PostMasonry feed={feedOf(tab)} place="characterCardPage" empty={null} />
    </div>
  );
  // If no button applies, this is false instead of an empty fragment, so the page gets no foot.
  // That happens for somebody else's character opened from the chat room while two-shots aren't
  // released.
  const foot = (mayChat || isMe || hasTwoShots) && (
    <>
      {mayChat && (
        <ChatRoomEntryButton
          detail={detail}
          fromWhere={fromWhere}
          where="characterCardPage"
          label={l10n.message}
          isOutlined
        />
      )}
      {isMe && (
        <EditCharacterButton
          characterId={characterId}
          fromWhere={fromWhere}
          showSendMessageButton={mayChat}
        />
      )}
      {!isMe && hasTwoShots && <TwoShotButton detail={detail} />}
    </>
  );
  return (
    <AppPage
      head={<AppBar />}
      foot={foot}
      className={styles.page}
      onRefresh={() => ref.notifier(feedOf(tabs.index)).refresh()}
    >
      <CardHead detail={detail} isMe={isMe} />
      {hasTwoShots ? (
        <>
          <AppTabBar tabs={tabs} label={l10n.posts} hasChips isScrollable className={styles.tabs}>
            <GalleryTab label={l10n.self} />
            <GalleryTab label={l10n.twoShot} />
          </AppTabBar>
          <AppTabPages tabs={tabs}>
            {postsOf(0)}
            {postsOf(1)}
          </AppTabPages>
        </>
      ) : (
        postsOf(0)
      )}
    </AppPage>
  );
}
