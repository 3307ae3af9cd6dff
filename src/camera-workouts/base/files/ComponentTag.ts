/*
 * Lists the tags that say which component wrote a log line, as an object for values and a type for
 * names.
 */
import { enumOf } from '#platform/utilities';

/** The names of components in log lines, for example `AiwLogger.withTag(ComponentTag.Camera)`. */
export const ComponentTag = enumOf([
  'Metrics',
  'RepMetrics',
  'NativeEvents',
  'Camera',
  'DeviceState',
  'WorkoutPreconditions',
  'StatumState',
  'AudioControl',
  'InteractiveAudio',
  'InstructorCueAudioPlayer',
  'MusicAudioPlayer',
  'SfxAudioPlayer',
  'CheckInAudio',
  'ArvexManager',
  'OngoingFetchWorker',
  'PopulateWorkoutVideos',
  'ReduceVideos',
  'VideoCollectionParser',
  'TelvoController',
  'ExperienceVideoPlayer',
  'ControlsScreen',
  'WorkoutAnimationCard',
  'BackGroundImage',
]);
/**
 * Has the constant's name, so one import brings both, and a new tag joins the type by itself.
 */
export type ComponentTag = keyof typeof ComponentTag;
