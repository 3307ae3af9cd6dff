import { canSkipVideo } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { useStoreSelector } from '#core/store';

import { ProgressBar } from '../../overlays/ProgressBar';

/**
 * The progress of a clip that is as long as its stage, so that people know how much they would
 * skip.
 */
export function StageProgress() {
  const percentage = useStoreSelector((state) => {
    const aiwState = aiwStateOf(state);
    const { currentVideoLengthMs, currentVideoProgressMs } = aiwState.eventsState.videoProgressData;
    if (!canSkipVideo(aiwState) || currentVideoLengthMs === 0) return undefined;
    return (100 * currentVideoProgressMs) / currentVideoLengthMs;
  });
  return percentage === undefined ? null : <ProgressBar progressPercentage={percentage} />;
}
