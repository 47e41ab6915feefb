import type { ReactNode } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { useBackInterceptor, useBuildContext } from '@/router';
import { useKeyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { Centered } from '@/shared/presentation/layout/centered';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { useKeep, useProviderRef } from '@/state/react';
import { generateHistoryRepositoryProvider } from '../../history/data/generate_history_repository';
import { hashtagProvider } from '../../state/post_hashtag';
import styles from './generation_shell.module.css';

interface Props {
  readonly title: string;
  /** The screen's name in analytics. */
  readonly eventType: 'T2i' | 'I2i' | 'Theme';
  /** Disables the back gesture: only the arrow leaves the screen. */
  readonly keepsBack: boolean;
  /** Rendered over the whole screen. */
  readonly cover?: ReactNode;
  readonly children: ReactNode;
}

/** What every generation screen has: a title, a back button, and an up-to-date balance. */
export function GenerationShell({ title, eventType, keepsBack, cover, children }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const isKeyboardOpen = useKeyboardIsOpen();
  useFreshAccount();
  useOnMount(() => {
    ref.read(amplitudeServiceProvider).logEvent('viewCreatePage', { Type: eventType });
  });

  const forgetHashtag = () => ref.notifier(hashtagProvider).set('');
  useBackInterceptor(() => {
    forgetHashtag();
    return keepsBack;
  });
  const leave = () => {
    forgetHashtag();
    context.close();
  };
  return (
    <div className={styles.screen} data-keyboard={isKeyboardOpen || undefined}>
      <AppBar className={styles.bar} title={title} leading={<AppPopButton onPressed={leave} />} />
      <main className={styles.main}>{children}</main>
      {cover}
    </div>
  );
}

/** Shown in place of the settings until their data is loaded. */
export function GenerationWait(props: {
  readonly hasFailed: boolean;
  readonly onReload: () => void;
}) {
  return (
    <Centered>
      {props.hasFailed ? (
        <ReloadButton onPressed={props.onReload} />
      ) : (
        <AppCircularProgressIndicator />
      )}
    </Centered>
  );
}

/** Prices and pictures matter from here on, so outdated data is refetched. */
function useFreshAccount(): void {
  const ref = useProviderRef();
  // Keeps them loaded: the settings that show them render only once the models are there.
  useKeep(charactersProvider);
  useOnMount(() => {
    ref.invalidate(asyncDiamondProvider);
    // Tells an ordered picture from older ones, in case the answer to its order is lost.
    void ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1);
    const [first] = ref.read(charactersProvider).characters;
    if (first?.avatarS3 === '') void ref.notifier(charactersProvider).load();
  });
}
