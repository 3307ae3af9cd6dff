/*
 * Decides whether a comment on the person's pace fits. The slow, good and fast variants supply
 * preconditions on the activity state, and one shared check adds the rules on repetitions, errors
 * and distance. Preconditions come first and are reported under a common reason, with the name of
 * the one that failed. The other rules run only once those hold.
 */
import type { CatalogVideo } from '#camera-workouts/slice';

import { countOfType, nonZeroRepsSince, sameTypesWereRecentlyPlayed } from './clipHistory';
import type { ConstraintProps } from './ConstraintProps';
import { findRefusal, isAccepted, type Refusals } from './refuseClip';
import { SEQUENCING_CONFIG, type PaceConfig } from './sequencingConfig';

/**
 * The distance is shared by these types, so a "good pace" also holds back a "slower" that follows
 * closely.
 */
const PACE_TYPES = ['pace_slow', 'pace_good', 'pace_fast', 'pace_filler'] as const;

function checkPaceCueConstraints(
  clip: CatalogVideo,
  props: ConstraintProps,
  config: PaceConfig,
  missingPreconditions: Refusals,
): boolean {
  const { recentVideos, repCount, repsLeft } = props;
  // Preconditions are written as refusals too: the function returns true when the condition is
  // missing.
  const missing = findRefusal(missingPreconditions);
  if (missing !== undefined) {
    props.debug.onVideoFiltered(clip, 'additional_preconditions', { [missing]: false });
    return false;
  }

  const areErrorsPresent = () =>
    Object.values(props.formErrorAverages).some(
      (average) => average >= config.user_errors_max_avg_severity,
    );
  return isAccepted(clip, props, {
    // Requires two repetitions after an interrupt, as the first alone isn't enough.
    not_enough_reps_after_interrupt: () => props.repCountSinceLastInterrupt <= 1,
    minimum_required_rep_count: () => repCount < config.minimum_required_rep_count,
    // At the default of 2, the clip can play with 2 repetitions left but not with 1.
    maximum_remaining_rep_count: () => repsLeft < config.maximum_remaining_rep_count,
    avoid_playing_when_user_has_errors: () =>
      config.avoid_playing_when_user_has_errors && areErrorsPresent(),
    avoid_playing_when_user_has_no_errors: () =>
      config.avoid_playing_when_user_has_no_errors && !areErrorsPresent(),
    minimum_distance_from_last_cue_of_same_type: () =>
      sameTypesWereRecentlyPlayed(
        PACE_TYPES,
        config.minimum_distance_from_last_cue_of_same_type,
        recentVideos,
      ),
    avoid_repeating_same_type_in_exercise: () =>
      config.avoid_repeating_same_type_in_exercise && countOfType(clip.videoType, recentVideos) > 0,
  });
}

export const checkSlowPaceCueConstraints = (clip: CatalogVideo, props: ConstraintProps): boolean =>
  checkPaceCueConstraints(clip, props, SEQUENCING_CONFIG.pace_slow, {
    correct_activity_state: () => props.workoutActivity.state !== 'SLOW_PACE',
  });

export const checkFastPaceCueConstraints = (clip: CatalogVideo, props: ConstraintProps): boolean =>
  checkPaceCueConstraints(clip, props, SEQUENCING_CONFIG.pace_fast, {
    correct_activity_state: () => props.workoutActivity.state !== 'FAST_PACE',
  });

export function checkGoodPaceCueConstraints(clip: CatalogVideo, props: ConstraintProps): boolean {
  const { state, changedOn } = props.workoutActivity;
  return checkPaceCueConstraints(clip, props, SEQUENCING_CONFIG.pace_good, {
    correct_activity_state: () => state !== 'NORMAL',
    // The state must have lasted for a repetition. With the last repetition at 6, a change at 5
    // passes and a change at 6 doesn't.
    at_least_one_rep_since_good: () => nonZeroRepsSince(props.workoutReps, changedOn).length === 0,
  });
}
