/*
 * Shows the person's characters with two counters above them: characters against the registration
 * limit, and today's designs against the daily one. The list comes from one provider and the
 * design count from another, which is refreshed when the page mounts. The header's button and the
 * one below the rows start the same creation flow, which waits for the loaded list before it
 * applies the limits. An empty list that isn't loading gives way to an invitation with a reload
 * button.
 */
import { useRef } from 'react';
import { registrationLimit } from '@/features/character/domain/character_list_response';
import page from '@/features/character/presentation/character_page.module.css';
import { charactersProvider } from '@/features/character/state/characters';
import { refreshAvatarCounts } from '@/features/character_generate/presentation/limits/get_avatar_counts';
import {
  avatarChangeLimit,
  designCountProvider,
  designsToday,
} from '@/features/character_generate/state/avatar_change_times';
import { useBuildContext } from '@/router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { designNewCharacter } from '../design_new_character';
import styles from './character_list_page.module.css';
import { CharacterRows } from './character_rows';
import { NoCharacters } from './no_characters';
import { useSecondCharacterTutorial } from './use_second_character_tutorial';

/** From this number on, the header no longer suggests another character. */
const manyCharacters = 10;

/** The person's characters in order, below the limits for new ones. */
export function CharacterListPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const list = useWatch(charactersProvider);
  const designCount = useWatch(designCountProvider, designsToday);
  // Gives the tutorial the element to point at. It is null while the header has no button, and the
  // tutorial checks for that.
  const createAction = useRef<HTMLDivElement>(null);
  useOnMount(() => refreshAvatarCounts(context, ref));
  useSecondCharacterTutorial(createAction);

  const count = list.characters.length;
  const limit = registrationLimit(list);
  // Returns the promise, so the buttons that call this can wait for the list to load.
  const create = () => designNewCharacter(context, ref);
  const refresh = () => ref.notifier(charactersProvider).refreshCharacterList();
  // With 9 characters the header still has its button; with 10 it is gone, and the button below
  // the rows remains.
  const head = (
    <div>
      <AppBar
        title={l10n.yourAnimeCharacter2}
        actions={
          count < manyCharacters && (
            <div ref={createAction} className={styles.create}>
              <AsyncTextButton child={l10n.make} onPressed={create} />
            </div>
          )
        }
      />
      <section className={styles.limits} aria-label={l10n.charactersLimit}>
        <CharacterLimit label={l10n.charactersLimit} count={count} limit={limit} />
        <CharacterLimit label={l10n.changeCount} count={designCount} limit={avatarChangeLimit} />
      </section>
    </div>
  );
  // During loading, a count of 0 says nothing yet, so the invitation has to wait. Otherwise it
  // would flash up before the characters of someone who has some.
  const isEmpty = count === 0 && list.phase !== 'loading';
  // The rows stop at the limit, but the counter shows the whole count. With 5 characters and a
  // limit of 3, it reads 5/3 above three rows.
  return (
    <AppPage
      head={head}
      hasCards
      className={isEmpty ? page.waiting : page.page}
      onRefresh={refresh}
    >
      {isEmpty ? (
        <NoCharacters onReload={refresh} />
      ) : (
        <>
          <CharacterRows characters={list.characters.slice(0, limit)} />
          <AppOutlinedButton text={l10n.createNewCharacter} height={s(48)} onPressed={create} />
        </>
      )}
    </AppPage>
  );
}

function CharacterLimit(props: {
  readonly label: string;
  readonly count: number;
  readonly limit: number;
}) {
  return (
    <p className={styles.limit}>
      <b>{props.label}:</b>
      <b className={styles.count}>{props.count}</b>
      <span className={styles.most}>/{props.limit}</span>
    </p>
  );
}
