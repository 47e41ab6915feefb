import type { ComponentProps, ReactNode } from 'react';
import { useNewAttempt } from '@/shared/hooks/use_new_attempt';
import type { AsyncValue, Provider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { AppErrorReloadWidget } from '../errors/app_error_reload_widget';
import { useRefresh } from '../lists/app_refresh_indicator';
import { AppCircularProgressIndicator } from './app_circular_progress_indicator';
import styles from './async_content.module.css';
import { Centered } from './centered';

interface Props<T> {
  readonly provider: Provider<AsyncValue<T>>;
  /** On a page that can be pulled to refresh, it also replaces the retry button. */
  readonly failureText?: string;
  readonly children: (value: T) => ReactNode;
}

/**
 * Renders an asynchronous value: a spinner until it is there, and a retry button after an error.
 */
export function AsyncContent<T>({ provider, failureText, children }: Props<T>) {
  const ref = useProviderRef();
  const { kind, value } = useWatch(provider);
  const canBePulled = useRefresh() !== undefined;
  useNewAttempt(provider);
  if (kind === 'error') {
    return failureText !== undefined && canBePulled ? (
      <Centered>
        <p role="alert">{failureText}</p>
      </Centered>
    ) : (
      <FailedPart message={failureText} onReload={() => ref.invalidate(provider)} />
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

export function FailedPart(props: ComponentProps<typeof AppErrorReloadWidget>) {
  return (
    <div className={styles.place}>
      <AppErrorReloadWidget {...props} />
    </div>
  );
}
