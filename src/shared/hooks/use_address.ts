import { useLayoutEffect, useState } from 'react';

/** The address of a picture. A blob gets an object URL while the component is mounted. */
export function useAddress(image: Blob | string): string | undefined {
  const [made, setMade] = useState<string>();
  useLayoutEffect(() => {
    if (typeof image === 'string') return;
    const address = URL.createObjectURL(image);
    setMade(address);
    return () => URL.revokeObjectURL(address);
  }, [image]);
  return typeof image === 'string' ? image : made;
}
