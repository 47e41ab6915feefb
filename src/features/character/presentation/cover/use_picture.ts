import { useEffect, useState } from 'react';
import { fetchPicture } from '@/shared/data/fetch_picture';

/**
 * The picture that was asked for last, whichever arrives last. Until it is there, and when it
 * fails, the one before stays; another `attempt` asks again.
 */
export function usePicture(url: string | undefined, attempt: number): Blob | undefined {
  const [picture, setPicture] = useState<Blob>();
  useEffect(() => {
    if (url === undefined) return;
    let isLatest = true;
    fetchPicture(url).then(
      (arrived) => isLatest && setPicture(arrived),
      () => {},
    );
    return () => {
      isLatest = false;
    };
  }, [url, attempt]);
  return picture;
}
