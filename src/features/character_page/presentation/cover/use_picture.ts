import { useEffect, useState } from 'react';
import { fetchPicture } from '@/shared/data/fetch_picture';

interface LoadedPicture {
  readonly picture: Blob | undefined;
  /** Whether another one is loading. */
  readonly isLoading: boolean;
}

/**
 * The picture that was requested last, in whatever order they arrive. The previous one stays until
 * it is loaded, or if it fails; another `attempt` requests it again.
 */
export function usePicture(url: string | undefined, attempt: number): LoadedPicture {
  const [picture, setPicture] = useState<Blob>();
  const [lastAttempt, setLastAttempt] = useState<number>();
  useEffect(() => {
    if (url === undefined) return;
    let isLatest = true;
    fetchPicture(url)
      .then(
        (arrived) => isLatest && setPicture(arrived),
        () => {},
      )
      .finally(() => isLatest && setLastAttempt(attempt));
    return () => {
      isLatest = false;
    };
  }, [url, attempt]);
  return { picture, isLoading: url !== undefined && lastAttempt !== attempt };
}
