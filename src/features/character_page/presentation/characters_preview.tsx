import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus';
import { CharacterIconsList } from '@/features/character/presentation/character_icons_list';
import styles from '@/features/character/presentation/character_icons_list.module.css';
import { OwnCharacterIcons } from '@/features/character/presentation/own_character_icons';
import { charactersProvider } from '@/features/character/state/characters';
import { usersCharactersProvider } from '@/features/character/state/users_characters';
import { useBuildContext } from '@/router';
import { CharacterListRoute } from '@/router/routes';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { selectedNextTabStreamProvider } from '@/shared/presentation/navigation/tab_state';
import { useProviderRef, useWatch } from '@/state/react';
import { designNewCharacter } from './design_new_character';

/** The characters on one's own page, with links to a new one and to the whole list. */
export function OwnCharactersPreview() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const create = useBusyAction(() => designNewCharacter(context, ref));
  // The service finishes some characters in the background, and the tab is never mounted again.
  useStream(selectedNextTabStreamProvider, (tab) => {
    if (tab === 'NewMyUserRouterRoute') void ref.notifier(charactersProvider).load();
  });
  const seeAll = () => void context.push(CharacterListRoute);
  return (
    <TitledSection
      title={l10n.yourAnimeCharacter2}
      action={{ text: l10n.seeAll, onPressed: seeAll }}
    >
      <OwnCharacterIcons>
        <button
          type="button"
          className={styles.tile}
          aria-label={l10n.createNewCharacter}
          aria-busy={create.isBusy}
          onClick={create.run}
        >
          <span className={styles.create}>
            <PlusIcon weight="bold" />
          </span>
          <span className={styles.name}>{l10n.make}</span>
        </button>
      </OwnCharacterIcons>
    </TitledSection>
  );
}

/**
 * The characters on somebody's page, if the viewer may see any. They are requested together with the
 * profile: if they came later, they would push the posts down.
 */
export function UsersCharactersPreview(props: {
  readonly username: string;
  readonly isMe: boolean;
  readonly hasProfile: boolean;
}) {
  const list = useWatch(usersCharactersProvider(props.username)).value;
  if (!props.hasProfile || !list?.characters.length) return null;
  return (
    <div className={styles.preview}>
      <CharacterIconsList list={list} isMine={props.isMe} />
    </div>
  );
}
