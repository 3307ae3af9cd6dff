/*
 * Decides whether a clip that fills time, or one that motivates, fits the present moment. A filler
 * is held against one group of settings, and a single broken rule refuses it. Motivation clips
 * pass through that same filler check with their own settings, then through rules about form
 * errors and progress in the workout. Nothing is stored here: the results follow from the props
 * and the present settings.
 */
import type { CatalogVideo } from '#camera-workouts/slice';
import { motivationVideoTypes, type WorkoutActivityState } from '#camera-workouts/vocabulary';

import {
  countOfType,
  didSetUpAndEmptyRepGetPlayed,
  halfRepsOfWorkoutCompleted,
  isFirstInstanceOfExercise,
  sameIdentifierVideosAs,
  sameTypesWereRecentlyPlayed,
  tooFewRepsLeftForCue,
  typeWasRecentlyPlayed,
  wasVideoVariationPlayed,
} from './clipHistory';
import type { ConstraintProps } from './ConstraintProps';
import { isAccepted } from './refuseClip';
import { FILLER_CUE_VIDEO_TYPES, SEQUENCING_CONFIG, type FillerConfig } from './sequencingConfig';

const INACTIVITY_WORKOUT_ACTIVITY_STATES: readonly WorkoutActivityState[] = [
  'REST',
  'WAITING',
  'INACTIVE',
  'WORKOUT_STOPPED',
];

export function checkFillerConstraints(
  clip: CatalogVideo,
  props: ConstraintProps,
  config: FillerConfig,
): boolean {
  const { allPlayedVideos, recentVideos, repCount, repsLeft } = props;
  const { videoType } = clip;
  const isIrregular = props.isUserSlowPaced || props.isUserFastPaced;
  const isInactive = INACTIVITY_WORKOUT_ACTIVITY_STATES.includes(props.workoutActivity.state);
  // Only undefined or null lifts the limit. A 0 stays 0 and keeps the clip from playing at all.
  const limit = config.maximum_times_played_during_workout ?? Infinity;
  const distance = config.minimum_distance_from_last_cue_of_same_type;

  // Rules about the workout read `allPlayedVideos`, those about distance and the exercise read
  // `recentVideos`. The distance and the two repetition limits have no flag, so they can be
  // relaxed only through their numbers.
  const isRefused =
    (config.avoid_playing_right_after_set_up && !didSetUpAndEmptyRepGetPlayed(recentVideos)) ||
    (config.avoid_playing_during_irregular_pace && isIrregular) ||
    (config.avoid_playing_during_inactivity && isInactive) ||
    repCount < config.minimum_required_rep_count ||
    typeWasRecentlyPlayed(videoType, distance, recentVideos) ||
    tooFewRepsLeftForCue(repsLeft, config.maximum_remaining_rep_count, props.isUserSlowPaced) ||
    (config.avoid_repeating_same_variation_in_workout &&
      wasVideoVariationPlayed(clip, allPlayedVideos)) ||
    (config.avoid_repeating_same_identifier_in_workout &&
      sameIdentifierVideosAs(allPlayedVideos, clip).length > 0) ||
    (config.avoid_repeating_same_type_in_exercise && countOfType(videoType, recentVideos) > 0) ||
    countOfType(videoType, allPlayedVideos) >= limit ||
    (config.avoid_playing_filler_cues_consecutively &&
      sameTypesWereRecentlyPlayed(FILLER_CUE_VIDEO_TYPES, 1, recentVideos));
  return !isRefused;
}

export function checkMotivationConstraints(clip: CatalogVideo, props: ConstraintProps): boolean {
  const config = SEQUENCING_CONFIG.motivation_cues;
  const { videoType } = clip;
  // An average equal to the limit counts as an error. Without averages there are no errors, so
  // `motivation_no_errors` can pass and `motivation_errors` can't.
  const areErrorsPresent = () =>
    Object.values(props.formErrorAverages).some(
      (average) => average >= config.user_errors_max_avg_severity,
    );

  return isAccepted(clip, props, {
    // Negated, since the filler check returns true for a clip that fits, while a refusal returns
    // true for one that doesn't.
    motivation_filler_constraints: () => !checkFillerConstraints(clip, props, config.filler_config),
    // This distance counts motivation clips of any type, in addition to the distance for the same
    // type in the filler settings.
    minimum_distance_from_last_motivation_cue: () =>
      sameTypesWereRecentlyPlayed(
        motivationVideoTypes,
        config.minimum_distance_from_last_motivation_cue,
        props.recentVideos,
      ),
    form_errors_present: () => videoType === 'motivation_no_errors' && areErrorsPresent(),
    form_errors_not_present: () =>
      (videoType === 'motivation_errors' || videoType === 'motivation_short') &&
      !areErrorsPresent(),
    motivation_later_at_first_instance_of_exercise: () =>
      videoType === 'motivation_later' &&
      isFirstInstanceOfExercise(props.exerciseTypeId, props.experienceState),
    motivation_short_at_first_half_of_workout: () =>
      videoType === 'motivation_short' && !halfRepsOfWorkoutCompleted(props.experienceState),
  });
}
