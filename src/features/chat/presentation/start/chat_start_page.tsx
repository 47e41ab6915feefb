/*
 * Lets the person pick one of their own characters to start a chat with, or go on to search among
 * other people's. The characters come from `chatStartableMyCharactersProvider`, and pulling the
 * page down invalidates it, so that they are read again.
 */
import { chatStartableMyCharactersProvider } from '@/features/character/state/chat_startable_characters';
import { useBuildContext } from '@/router';
import { ChatCharacterSearchRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { ChatStartableCharacterCard } from '../chat_startable_character_card';
import styles from './chat_start_page.module.css';

/** The same in every language. */
const searchLabel = 'ほかのキャラクターを探す';

/** The person's own characters without a room, and a link to other people's. */
export function ChatStartPage() {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The search button is drawn together with the loaded characters, above them. With no characters
  // the list adds nothing and the button stands alone, so the page still leads somewhere. Its
  // wrapper has `lang="ja"` because the label stays Japanese in every translation, and a screen
  // reader should pronounce it so.
  return (
    <AppPage
      head={<AppBar isLow title={l10n.newChat} />}
      className={styles.body}
      hasCards
      onRefresh={() => ref.invalidate(chatStartableMyCharactersProvider)}
    >
      <AsyncContent provider={chatStartableMyCharactersProvider} failureText={l10n.errorOccurred}>
        {(characters) => (
          <>
            <div lang="ja" className={styles.search}>
              <AppOutlinedButton
                width="100%"
                height={s(48)}
                text={searchLabel}
                onPressed={() => void router.push(ChatCharacterSearchRoute)}
              />
            </div>
            {characters.map((character) => (
              <ChatStartableCharacterCard key={character.characterId} character={character} />
            ))}
          </>
        )}
      </AsyncContent>
    </AppPage>
  );
}
