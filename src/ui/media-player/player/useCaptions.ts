import { useEffect, useEffectEvent, useState } from 'react';

import { fetchWithTimeoutAndRetry } from '#platform/utilities';

export interface Captions {
  areShown: boolean;
  toggle(): void;
}

async function canBeHad(url: string): Promise<boolean> {
  try {
    const file = await (await fetchWithTimeoutAndRetry({ url, maxAttempts: 1 })).text();
    return file.trimStart().startsWith('WEBVTT');
  } catch {
    return false;
  }
}

/**
 * The switch for a clip's captions. Undefined if it has none. The phone doesn't report a missing
 * captions file, so this checks it at every new `take`, and calls `onError` once.
 */
export function useCaptions(
  url: string | undefined,
  take: number,
  onError: () => void,
): Captions | undefined {
  const [areShown, setAreShown] = useState(true);
  const [checked, setChecked] = useState<{ url: string; isGood: boolean }>();
  const isGood = checked?.url === url ? checked?.isGood : undefined;

  const conclude = useEffectEvent((result: { url: string; isGood: boolean }) => {
    if (!result.isGood && isGood !== false) onError();
    setChecked(result);
  });
  const needsLook = useEffectEvent(() => !isGood);

  useEffect(() => {
    if (!url?.startsWith('http') || !needsLook()) return undefined;
    let isWanted = true;
    void canBeHad(url).then((answer) => isWanted && conclude({ url, isGood: answer }));
    return () => void (isWanted = false);
  }, [url, take]);

  if (!url || isGood === false) return undefined;
  return { areShown, toggle: () => setAreShown(!areShown) };
}
