/*
 * Describes the services that the trainer's parts share: those for content, plus sound, clips and
 * playback. The last two are optional, so code that also runs in other workouts has to check for
 * them.
 */
import type { WorkoutPlayback } from '#camera-workouts/base';
import type { ContentServices } from '#camera-workouts/content';

import type { AdaptiveWorkoutManager } from './manager/AdaptiveWorkoutManager';
import type { VideoSequencer } from './sequencer/VideoSequencer';
import type { WorkoutActivityMonitor } from './sequencer/WorkoutActivityMonitor';
import type { AudioControl } from './sound/AudioControl';

export interface TrainerServices extends ContentServices {
  audioControl: AudioControl;
  videoSequencer: VideoSequencer;
  playback: WorkoutPlayback;
  /** Only interactive workouts have this and the next service. */
  workoutActivity?: WorkoutActivityMonitor;
  adaptiveWorkoutManager?: AdaptiveWorkoutManager;
}
