/*
 * Lists other people's characters in two rows that scroll sideways: those of followed creators and
 * the latest ones. Each row is a `SearchBox` over its own paged provider, so the two load, fail
 * and retry independently. Reaching for more cards fetches the next page of that row alone.
 */
import {
  chatStartableFollowingCharactersProvider,
  chatStartableLatestCharactersProvider,
} from '@/features/character/state/chat_startable_characters';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { scrolledByMouse } from '@/shared/presentation/gestures/scrolled_by_mouse';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { PagingContainer } from '@/shared/presentation/lists/paging_container';
import { useProviderRef, useWatch } from '@/state/react';
import { ChatCharacterCard } from './chat_character_card';
import styles from './chat_character_search_page.module.css';

const following = chatStartableFollowingCharactersProvider;
const latest = chatStartableLatestCharactersProvider;

/** Other people's characters, in two rows. The pull to refresh animates, but reloads nothing. */
export function ChatCharacterSearchPage() {
  const l10n = useL10n();
  // The upper row appears once it has a character. Until then its loading and its failure stay
  // hidden, so somebody who follows nobody sees no empty box.
  const hasFollowing = useWatch(following, ({ items }) => items.length > 0);
  return (
    <AppPage
      head={<AppBar isLow title={l10n.searchCharacter} />}
      className={styles.body}
      hasCards
      onRefresh={() => {}}
    >
      {hasFollowing && <SearchBox title={l10n.searchCharacterFollower} list={following} />}
      <SearchBox title={l10n.searchCharacterNew} list={latest} />
    </AppPage>
  );
}

/**
 * `typeof latest` lets both providers use this one component, as long as they have the same type.
 */
function SearchBox({ title, list }: { readonly title: string; readonly list: typeof latest }) {
  const ref = useProviderRef();
  // An error replaces the whole row, including cards from earlier pages, and the retry calls
  // `refresh` rather than asking for the next page. An empty `avatarS3` tells the card to leave
  // the cover aside.
  const { items, fetchStatus } = useWatch(list);
  return (
    <section className={styles.box} aria-label={title}>
      <h2 className={styles.title}>{title}</h2>
      {fetchStatus.kind === 'error' ? (
        <div className={styles.failed}>
          <AppErrorContent.connectionError onReload={() => ref.notifier(list).refresh()} />
        </div>
      ) : (
        <div ref={scrolledByMouse} className={styles.row}>
          <PagingContainer
            status={fetchStatus}
            // The lower row can be swiped while its middle is still below the screen's edge.
            fetchesAhead
            onFetchNextPage={() => ref.notifier(list).fetchNextPage()}
          >
            {items.map(({ characterId, avatarS3 }) => (
              <ChatCharacterCard
                key={characterId}
                characterId={characterId}
                hasCover={avatarS3 !== ''}
              />
            ))}
          </PagingContainer>
        </div>
      )}
    </section>
  );
}
