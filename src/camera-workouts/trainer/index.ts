// Decides what the trainer shows and says, and how hard the exercises are.

export type { TrainerServices } from './services';

export { createVideoSequencer, type VideoSequencer } from './sequencer/VideoSequencer';
export { createWorkoutActivityMonitor } from './sequencer/WorkoutActivityMonitor';

export { createWorkoutPlayback } from './playback/createWorkoutPlayback';

export type { AudioControl } from './sound/AudioControl';
export { createAudioControl } from './sound/createAudioControl';
export { playChimeSound } from './sound/playChimeSound';
export { CheckInAudioController, InteractiveAudioController } from './sound/WorkoutAudio';

export type { ExerciseAdaptionRecord } from './adaption/ExerciseAdaptionRecord';
export { createAdaptiveWorkoutManager } from './manager/AdaptiveWorkoutManager';

// The rules by which clips are chosen, for developers.
export {
  changeSequencingConfig,
  resetSequencingConfig,
  SEQUENCING_CONFIG,
} from './cues/sequencingConfig';
