/*
 * Builds the objects that describe a filmed exercise and a pose check to the services. Both take
 * the device from one helper and the person's experiments from an asynchronous lookup, so they
 * return promises. They differ in the camera's role: for a clip it depends on the exercise, for a
 * pose check on the platform.
 */
import type { Exercise, ExerciseGroup } from '#movement/for-workouts';
import { getPlatformName, isIOS } from '#native';
import { BuildInfo } from '#platform/utilities';

import { getUserCohortixs } from './getUserCohortixs';
import { isMockCamera, isSideExercise } from './mockCamera';

/** "TIMEOUT" if the person needed help. */
export type PoseOutcome = 'SUCCESS' | 'TIMEOUT';

const FRAMES_PER_SECOND = 30;

const describeDevice = () => ({
  system: getPlatformName(),
  model: BuildInfo.getDeviceModel(),
  brand: BuildInfo.getManufacturer(),
  version: BuildInfo.getOSVersion(),
});

/** Creates the metadata of an exercise's clip. Times are ISO 8601. */
export async function createMetadataJson(clip: {
  group: ExerciseGroup;
  exercise: Exercise;
  sessionId: string;
  /**
   * Becomes `session_time`, so it is the start of the session and not of this clip.
   */
  startTime: string;
  /**
   * Sent as the string "true" or "false", like the other flags of a clip.
   */
  hasLevelerAutopause: boolean;
  isLevelerEnabled: boolean;
}): Promise<object> {
  return {
    session_id: clip.sessionId,
    exercise_type: [clip.exercise.type],
    exercise_subtype: [clip.exercise.subtype],
    session_time: clip.startTime,
    session_group_id: clip.group.exerciseGroupId,
    camera: { role: isSideExercise(clip.exercise) ? '270' : '0' },
    device: describeDevice(),
    cohortixs: await getUserCohortixs(),
    is_algo_fov_triggered_autopause: 'false',
    is_device_positioning_triggered_autopause: String(clip.hasLevelerAutopause),
    is_leveler_enabled: String(clip.isLevelerEnabled),
  };
}

/** Creates the metadata of what was seen of the person during the pose check. */
export async function createUserPoseMetadataJson(pose: {
  sessionId: string;
  /**
   * Becomes `session_time`, whereas `startTime` and `endTime` become the limits of the recording.
   * Mixing them up still compiles, as all are strings.
   */
  sessionStartTime: string;
  startTime: string;
  endTime: string;
  outcome: PoseOutcome;
}): Promise<object> {
  // The role is "0" on iOS and "90" elsewhere, whatever the exercise.
  return {
    session_id: pose.sessionId,
    session_time: pose.sessionStartTime,
    cohortixs: await getUserCohortixs(),
    // The guide videos are larger than the camera's films.
    video_resolution: isMockCamera() ? [960, 1706] : [480, 640],
    video_frames_per_second: FRAMES_PER_SECOND,
    recording_start_time: pose.startTime,
    recording_end_time: pose.endTime,
    outcome: pose.outcome,
    camera: { role: isIOS() ? '0' : '90' },
    application: {
      version: BuildInfo.getApplicationVersion(),
      build_type: BuildInfo.getAppBuildType(),
    },
    device: describeDevice(),
  };
}
