/*
 * Passes the watched list of own characters to the strip and, behind the caller's children, adds a
 * tile for the time without a list: a shimmer while it loads, a reload button once it has failed.
 * The count of a loaded list is saved as a personal text, which a later loading phase reads to
 * decide whether the shimmer is needed.
 */
import { type ReactNode, useEffect } from 'react';
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { charactersProvider } from '../state/characters';
import { CharacterIconsList } from './character_icons_list';
import styles from './character_icons_list.module.css';

const storedKey = 'characterCount';

/**
 * The strip of one's own characters. While they load, it is as high as it was the last time, so that
 * nothing below it moves.
 */
export function OwnCharacterIcons({ children }: { readonly children?: ReactNode }) {
  const ref = useProviderRef();
  const list = useWatch(charactersProvider);
  // Undefined outside the phase `loaded`: the list is also empty while it loads, and saving that
  // as 0 would remove the placeholder the next time.
  const count = list.phase === 'loaded' ? String(list.characters.length) : undefined;
  useEffect(() => {
    if (count !== undefined) void savePersonalText(ref, storedKey, count);
  }, [ref, count]);
  // Only the text '0' suppresses the shimmer. The reload button doesn't depend on it, so a failure
  // shows in any case.
  const hadNone = ref.read(preferenceProvider).getText(storedKey) === '0';
  return (
    <CharacterIconsList list={list} isMine>
      {children}
      {(list.phase === 'failed' || (list.phase === 'loading' && !hadNone)) && (
        <div className={styles.tile}>
          {list.phase === 'loading' ? (
            <AppShimmer shape="rect" width={s(64)} height={s(64)} />
          ) : (
            <div className={styles.failure}>
              <ReloadButton onPressed={() => ref.notifier(charactersProvider).load()} />
            </div>
          )}
          <span className={styles.name}>{'\u00a0'}</span>
        </div>
      )}
    </CharacterIconsList>
  );
}
