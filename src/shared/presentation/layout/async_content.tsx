import type { ReactNode } from 'react';
import { useNewAttempt } from '@/shared/hooks/use_new_attempt';
import type { AsyncValue, Provider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { AppErrorReloadWidget } from '../errors/app_error_reload_widget';
import { AppCircularProgressIndicator } from './app_circular_progress_indicator';
import styles from './async_content.module.css';
import { Centered } from './centered';

interface Props<T> {
  readonly provider: Provider<AsyncValue<T>>;
  /** Stands for a failure in place of the button, on a page that is pulled to ask again. */
  readonly failureText?: string;
  readonly children: (value: T) => ReactNode;
}

/** What is made of an answer: a ring until the first one, and a way to ask again when it fails. */
export function AsyncContent<T>({ provider, failureText, children }: Props<T>) {
  const ref = useProviderRef();
  const { kind, value } = useWatch(provider);
  useNewAttempt(provider);
  if (kind === 'error') {
    return failureText === undefined ? (
      <FailedPart onReload={() => ref.invalidate(provider)} />
    ) : (
      <Centered>
        <p role="alert">{failureText}</p>
      </Centered>
    );
  }
  return value === undefined ? <LoadingPart /> : children(value);
}

export function LoadingPart() {
  return (
    <div className={styles.place}>
      <AppCircularProgressIndicator />
    </div>
  );
}

export function FailedPart(props: { readonly onReload: () => void }) {
  return (
    <div className={styles.place}>
      <AppErrorReloadWidget {...props} />
    </div>
  );
}
