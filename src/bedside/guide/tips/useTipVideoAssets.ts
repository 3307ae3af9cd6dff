/*
 * Loads the videos' assets through the shared cache and keeps the outcome in one state: undefined
 * while loading, an object with assets, or an empty object after a failure. Setting it back to
 * undefined is what starts the next attempt, whether through `tryAgain` or the return of the
 * internet.
 */
import { useCallback, useEffect, useState } from 'react';

import { TAG } from '#bedside/device';
import type { VideoMetadata } from '#platform/media-metadata';
import { createLogger, describeError, onInternetReachable } from '#platform/utilities';

import { cachedNocturoTipsAndTricksVideoAssets } from './tipVideos';

const log = createLogger(TAG);

type TipVideoAssets = ReadonlyMap<string, VideoMetadata>;

interface Answer {
  assets?: TipVideoAssets;
}

/** Neither assets nor a failure means that they are on their way. */
export function useTipVideoAssets() {
  const [answer, setAnswer] = useState<Answer>();
  const isLoading = answer === undefined;
  const hasFailed = answer !== undefined && answer.assets === undefined;
  const tryAgain = useCallback(() => setAnswer(undefined), []);

  useEffect(() => {
    if (!isLoading) return undefined;
    // Keeps a late result from setting the state after this effect's cleanup. A failure is logged
    // even then.
    let isWanted = true;
    cachedNocturoTipsAndTricksVideoAssets().then(
      (assets) => isWanted && setAnswer({ assets }),
      (error: unknown) => {
        log.error(`The videos are unknown: ${describeError(error)}`);
        if (isWanted) setAnswer({});
      },
    );
    return () => void (isWanted = false);
  }, [isLoading]);

  useEffect(() => (hasFailed ? onInternetReachable(tryAgain) : undefined), [hasFailed, tryAgain]);

  return { assets: answer?.assets, hasFailed, tryAgain };
}
