import type { Exercise } from '#movement/for-workouts';
import { CameraManager } from '#native';

import { braskVideoManager } from '../../services/catalog';
import { trySeveralTimesSequential } from '../../services/trySeveralTimesSequential';

const LOADING_TRIES = 20;
const LOADING_LIMIT_MS = 20_000;

/** For testers: the camera sees the guide video instead of the room. */
export async function streamGuideVideo({ captureVideo: { videoUrl } }: Exercise): Promise<void> {
  const path = await trySeveralTimesSequential(LOADING_TRIES, LOADING_LIMIT_MS, async () =>
    videoUrl ? braskVideoManager.getUriWithoutAbort(videoUrl) : null,
  );
  if (!path) throw new Error('mock camera failed fetching video');
  await CameraManager.startStreamingSimuFrames(path, 1);
}

const STILL_MS = 20_000;
const LONGEST_STILL = 3;

/**
 * Notices a guide video that has stopped, as the person waits in front of their phone. Without a
 * network it won't go on by itself. With one it may still be loading, but not for ever.
 */
export function watchGuideVideo(isOffline: () => boolean, onStuck: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => clearTimeout(timer);
  function start(periods = 1) {
    stop();
    timer = setTimeout(() => {
      if (isOffline() || periods === LONGEST_STILL) onStuck();
      else start(periods + 1);
    }, STILL_MS);
  }
  return { start: () => start(), stop };
}
