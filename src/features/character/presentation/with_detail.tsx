/*
 * Stands between a page and the details of its character: it watches the provider of that id and
 * calls `children` with loaded details only. Before that it renders a page of its own, with a
 * progress indicator or, after a failed read, a widget that invalidates the provider to fetch
 * again.
 */
import type { ReactNode } from 'react';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useKeep, useProviderRef, useWatch } from '@/state/react';
import { type CharacterDetail, failedCharacterDetail, isLoaded } from '../domain/character_detail';
import { characterDetailsProvider, characterRereadProvider } from '../state/character_details';
import styles from './character_page.module.css';

interface Props {
  readonly characterId: number;
  /** The buttons that work without the character. */
  readonly waitingFoot?: ReactNode;
  readonly children: (detail: CharacterDetail) => ReactNode;
}

/**
 * Renders a page only once its character is loaded: a form filled before that would save blanks.
 */
export function WithDetail({ characterId, waitingFoot, children }: Props) {
  const ref = useProviderRef();
  const provider = characterDetailsProvider(characterId);
  // The failed state is recognised below by identity, so the notifier has to store that very
  // constant and not a copy.
  const detail = useWatch(provider);
  // Has to stay above the early return, since React needs the same hooks in each render.
  useKeep(characterRereadProvider(characterId));
  if (isLoaded(detail)) return children(detail);
  return (
    <AppPage head={<AppBar />} foot={waitingFoot} className={styles.waiting}>
      {detail === failedCharacterDetail ? (
        <AppErrorReloadWidget onReload={() => ref.invalidate(provider)} />
      ) : (
        <AppCircularProgressIndicator />
      )}
    </AppPage>
  );
}
