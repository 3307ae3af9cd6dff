/*
 * Tallies clip types together with the reason each was rejected or accepted, in one map that fills
 * up across calls until it is logged and emptied.
 */
import type { TaggedLogger } from '#camera-workouts/vocabulary';

import type { CueDebugRecorder } from '../cues/ConstraintProps';

/** Counts the reasons why clips weren't chosen, and logs them once for each exercise. */
export function createCueDebugRecorder(log: TaggedLogger) {
  const counts = new Map<string, number>();
  const count = (what: string, reason: string) => {
    // Type and reason form one key, so two fitting clips of type rest are logged as "rest fits:
    // 2".
    const key = `${what} ${reason}`;
    counts.set(key, (counts.get(key) ?? 0) + 1);
  };

  const recorder: CueDebugRecorder & {
    onCategoryFiltered: (type: string, reason: string) => void;
    write: () => void;
  } = {
    onVideoFiltered: ({ videoType }, reason) => count(videoType, reason),
    onVideoNotFiltered: ({ videoType }) => count(videoType, 'fits'),
    onCategoryFiltered: count,
    write() {
      const lines = [...counts].map(([key, times]) => `${key}: ${times}`);
      log.debug(`Cues of the exercise: ${lines.join(', ')}`);
      // Otherwise the next write would log these counts again.
      counts.clear();
    },
  };
  return recorder;
}
