// Creates the records that are uploaded with the models' results. The order of their keys is the
// order in which they are sent.

import type { DateTime } from 'luxon';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { SessionMetadata } from '#camera-workouts/base';
import type { VideoSequencer } from '#camera-workouts/trainer';
import { Ingestion } from '#camera-workouts/vocabulary';
import { getPlatformName, type AlgoExerciseName } from '#native';
import { BuildInfo } from '#platform/utilities';

import { mapDeviceIdentifierToDeviceType } from './deviceTypes';

// The phone stands on its side, and records with the camera next to its screen.
const CAMERA_POSITION = 'front';
const CAMERA_ORIENTATION = 'landscape';
const OUTPUT_FRAME_HEIGHT = 480;
const OUTPUT_FRAME_WIDTH = 640;
const VIDEO_FRAMES_PER_SECOND = 30;
const VIDEO_FORMAT = 'mp4';

/** The fields that all records of a workout share. */
export interface WorkoutContext {
  sessionMetadata: SessionMetadata;
  /** The experiments that the person is in. */
  userCohortixs: readonly string[];
}

/** What the models know about the person when they stop. */
export interface WatchedPerson {
  startTime: DateTime;
  endTime: DateTime;
  /** The angle of the phone at the end, in degrees. */
  pitchAngle: number;
}

export interface WatchedExercise extends WatchedPerson {
  exerciseId: string;
  exerciseType: AlgoExerciseName;
  /** The side from which the person is filmed. */
  cameraRole: string;
  /** Whether an interrupt has ended the recording. */
  isPartialVideo: boolean;
}

/** Formats a time in UTC, with milliseconds. */
export const formatTime = (time: DateTime): string => time.toUTC().toISO() ?? '';

const describeSession = ({ sessionId, workoutMode, catalogId, workoutTitle }: SessionMetadata) => ({
  app_session_id: sessionId,
  workout_mode: workoutMode,
  catalog_id: catalogId,
  catalog_name: workoutTitle,
});

const describeApplication = ({ userCohortixs }: WorkoutContext) => ({
  application: {
    version: BuildInfo.getApplicationVersion(),
    build_type: BuildInfo.getAppBuildType(),
  },
  cohortixs: userCohortixs,
});

const describeDevice = () => ({
  system: getPlatformName(),
  model: mapDeviceIdentifierToDeviceType(BuildInfo.getDeviceModel()),
  brand: BuildInfo.getManufacturer(),
  version: BuildInfo.getOSVersion(),
});

const describeCamera = (role: string, { pitchAngle }: WatchedPerson) => ({
  role,
  camera_type: CAMERA_POSITION,
  camera_id: 'undefined',
  orientation: CAMERA_ORIENTATION,
  phone_tilt: Math.round(100 * pitchAngle) / 100,
});

const describeFrames = (hasVideo: boolean) => ({
  video_resolution: hasVideo ? [OUTPUT_FRAME_HEIGHT, OUTPUT_FRAME_WIDTH] : null,
  video_frames_per_second: hasVideo ? VIDEO_FRAMES_PER_SECOND : -1,
});

const describeVideo = ({ startTime, endTime }: WatchedPerson) => ({
  duration_ms: endTime.diff(startTime).toMillis(),
  format: VIDEO_FORMAT,
});

export const generateExerciseMetadata = (
  context: WorkoutContext,
  exercise: WatchedExercise,
  hasVideo: boolean,
) => ({
  ...describeSession(context.sessionMetadata),
  app_exercise_id: exercise.exerciseId,
  exercise_type: [exercise.exerciseType],
  exercise_subtype: [exercise.exerciseType],
  session_time: formatTime(context.sessionMetadata.sessionStartTime),
  exercise_start_time: formatTime(exercise.startTime),
  exercise_end_time: formatTime(exercise.endTime),
  ...describeFrames(hasVideo),
  is_leveler_enabled: true,
  ...describeApplication(context),
  video_props: hasVideo
    ? { ...describeVideo(exercise), is_partial_video: exercise.isPartialVideo }
    : null,
  device: describeDevice(),
  camera: hasVideo ? describeCamera(exercise.cameraRole, exercise) : null,
});

/** The record of the positioning. It has the same outcome if an interrupt has ended it. */
export const generatePositioningMetadata = (
  context: WorkoutContext,
  person: WatchedPerson,
  hasVideo: boolean,
) => ({
  ...describeSession(context.sessionMetadata),
  session_time: formatTime(context.sessionMetadata.sessionStartTime),
  recording_start_time: formatTime(person.startTime),
  recording_end_time: formatTime(person.endTime),
  outcome: 'SUCCESS',
  ...describeFrames(hasVideo),
  ...describeApplication(context),
  video_props: hasVideo ? describeVideo(person) : null,
  device: describeDevice(),
  camera: hasVideo ? describeCamera(Ingestion.POSITIONING_CAMERA_ROLE, person) : null,
});

/** The record of the trainer's clips. Its times come from the sequencer. */
export const generateVideoSequencingMetadata = (
  { sessionId, catalogId, workoutTitle }: SessionMetadata,
  {
    pastTriggerEvents,
    pastSequencedVideos,
  }: Pick<VideoSequencer, 'pastTriggerEvents' | 'pastSequencedVideos'>,
) => ({
  app_session_id: sessionId,
  workout_catalog_id: catalogId,
  workout_catalog_name: workoutTitle,
  app_exercise_id: 'unused',
  triggerEvents: pastTriggerEvents.map(({ eventAtMs, eventType, eventInfo }) => ({
    eventAt: eventAtMs,
    type: eventType,
    info: eventInfo,
  })),
  sequencedVideos: pastSequencedVideos.map(({ catalogVideo, ...video }) => ({
    insertedAt: video.insertedAtMs,
    startedPlayingAt: video.startedPlayingAtMs,
    triggerInfo: video.triggerInfo,
    videoActualName: catalogVideo.descriptiveName,
    videoMediaId: catalogVideo.videoMediaId,
    videoM3UMediaId: catalogVideo.videoM3UMediaId,
  })),
});

/** The record of the results, by round. */
export function generatePWSMetadata(context: WorkoutContext, movements: WorkoutsAIMovementsV2) {
  const { sessionId, catalogId, workoutTitle, sessionStartTime } = context.sessionMetadata;
  const { rounds, overview, highlight, focusArea, perfectRepsPercentage } = movements;
  const ifAvailable = <Part>({ status }: { status: string }, part: Part) =>
    status === 'Available' ? part : null;
  return {
    app_session_id: sessionId,
    catalog_id: catalogId,
    catalog_name: workoutTitle,
    session_time: formatTime(sessionStartTime),
    ...describeApplication(context),
    device: describeDevice(),
    rounds: rounds.map(({ roundIndex, exercises }) => ({
      round_index: roundIndex,
      exercises: exercises.map(({ exercise, totalReps, completedReps }) => ({
        exercise,
        total_reps: totalReps,
        completed_reps: completedReps,
      })),
    })),
    overview: ifAvailable(overview, overview.workoutsAIMovementsOverview),
    highlight: ifAvailable(highlight, highlight.workoutsAIMovementsHighlight),
    focus_area: ifAvailable(focusArea, focusArea.workoutsAIMovementsFocusArea),
    perfect_reps: perfectRepsPercentage,
  };
}
