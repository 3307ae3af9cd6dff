/*
 * Decides when to name a form error, when to praise its correction and when to remind of it before
 * an exercise. Feedback depends on the recent average severity and on how often and how lately the
 * error was named. A confirmation looks back to the latest feedback of the same exercise type and
 * compares the severity stored there with the current one. Feedback and confirmation list named
 * refusals, and the first that applies is reported through `isAccepted`, so their order determines
 * the recorded reason.
 */
import type { CatalogVideo, FormErrors } from '#camera-workouts/slice';

import {
  repCountForExerciseType,
  sameIdentifierVideosAs,
  tooFewRepsLeftForCue,
  typeWasRecentlyPlayed,
  wasVideoIdentifierPlayedRecentlyInReps,
  wasVideoVariationPlayed,
} from './clipHistory';
import type { ConstraintProps, FormErrorAverages } from './ConstraintProps';
import { severitiesOf, severityWasDecreased } from './formErrorAverages';
import { isAccepted } from './refuseClip';
import { SEQUENCING_CONFIG } from './sequencingConfig';

/** The severity of the error that the clip is about. */
const severityIn = (errors: FormErrorAverages, { identifier }: CatalogVideo): number | undefined =>
  severitiesOf(errors).find(([error]) => error === identifier)?.[1];

export function checkFormFeedbackConstraints(clip: CatalogVideo, props: ConstraintProps): boolean {
  const config = SEQUENCING_CONFIG.form_feedback;
  const { allPlayedVideosAndCurrent: played, recentVideos, repCount, repsLeft } = props;
  const { formErrorAverages, workoutReps } = props;

  // The limit rises with the repetitions of this exercise type. With the default settings, 19
  // repetitions allow 2 mentions of an error and 20 allow 3.
  function isNamedOftenEnough() {
    const count = repCountForExerciseType(workoutReps, props.exerciseTypeId);
    const limit =
      count >= config.max_cue_count_rep_count_threshold
        ? config.max_cue_count_for_above_rep_count
        : config.max_cue_count_for_rep_count;
    return sameIdentifierVideosAs(played, clip).length >= limit;
  }

  return isAccepted(clip, props, {
    // Without averages no form has been judged yet, which is reported apart from a severity that
    // is too low.
    no_form_errors: () => Object.keys(formErrorAverages).length === 0,
    minimum_required_rep_count: () => repCount < config.minimum_required_rep_count,
    minimum_distance_from_last_form_cue: () =>
      typeWasRecentlyPlayed(
        'form_confirmation',
        config.minimum_distance_from_last_form_cue,
        recentVideos,
      ),
    maximum_remaining_rep_count: () =>
      tooFewRepsLeftForCue(repsLeft, config.maximum_remaining_rep_count, props.isUserSlowPaced),
    minimum_distance_from_last_cue_of_same_type: () =>
      typeWasRecentlyPlayed(
        'form_feedback',
        config.minimum_distance_from_last_cue_of_same_type,
        recentVideos,
      ),
    // Counted in repetitions, unlike the distances above. Several clips can play within a few
    // repetitions, so a distance in clips alone could repeat an error too soon.
    minimum_distance_from_last_cue_in_reps: () =>
      wasVideoIdentifierPlayedRecentlyInReps(
        clip,
        played,
        workoutReps,
        config.minimum_distance_from_last_cue_in_reps,
      ),
    avoid_repeating_same_variation_in_workout: () =>
      config.avoid_repeating_same_variation_in_workout && wasVideoVariationPlayed(clip, played),
    // Such a clip would also fail the severity rule below. Checking it first records the more
    // precise reason.
    no_parsed_error: () => !clip.identifier,
    // An error that isn't in the averages counts as -1, below even a limit of 0, so a clip is
    // refused if its error wasn't reported.
    minimum_recent_average_severity: () =>
      (severityIn(formErrorAverages, clip) ?? -1) < config.minimum_recent_average_severity,
    max_cue_count_rep_count_threshold: isNamedOftenEnough,
  });
}

/**
 * Whether to praise the person for correcting the error that the last feedback was about. A clip
 * that is already queued doesn't need the severities.
 */
export function checkFormConfirmationConstraintsRepBased(
  clip: CatalogVideo,
  props: ConstraintProps,
  currentFormErrors: FormErrors = {},
): boolean {
  const config = SEQUENCING_CONFIG.form_confirmation;
  const { allPlayedVideosAndCurrent: played, recentVideos, repCount, repsLeft } = props;
  // Gives -1 if there was no feedback for this exercise type, and `feedback` is then undefined.
  const feedbackIndex = played.findLastIndex(
    ({ catalogVideo }) =>
      catalogVideo.videoType === 'form_feedback' &&
      catalogVideo.exerciseTypeId === props.exerciseTypeId,
  );
  const feedback = played[feedbackIndex];

  return isAccepted(clip, props, {
    // Must stay before the rules that use `feedbackIndex`: with -1, `slice` would look at the last
    // entry alone. The first refusal ends the search, so those rules aren't run.
    no_ff_played: () => feedback === undefined,
    minimum_distance_from_last_form_cue: () =>
      typeWasRecentlyPlayed('form_feedback', config.minimum_distance_from_last_form_cue, played),
    minimum_required_rep_count: () => repCount < config.minimum_required_rep_count,
    maximum_remaining_rep_count: () =>
      tooFewRepsLeftForCue(repsLeft, config.maximum_remaining_rep_count, props.isUserSlowPaced),
    minimum_distance_from_last_cue_of_same_type: () =>
      typeWasRecentlyPlayed(
        'form_confirmation',
        config.minimum_distance_from_last_cue_of_same_type,
        recentVideos,
      ),
    avoid_repeating_same_variation_in_workout: () =>
      config.avoid_repeating_same_variation_in_workout && wasVideoVariationPlayed(clip, played),
    wrong_form_error: () =>
      !clip.identifier || clip.identifier !== feedback?.catalogVideo.identifier,
    // Starts at the latest feedback, so praise for an earlier mention of the same error doesn't
    // block this one.
    confirmation_played_for_ff: () =>
      sameIdentifierVideosAs(played.slice(feedbackIndex), clip).length > 0,
    // The payload of the feedback holds the severity from back then. With a required improvement
    // of 1, going from 2 to 1 passes and from 2 to 2 doesn't. If either severity is unknown, the
    // clip is refused.
    severity_not_lower: () =>
      !props.isRevalidating &&
      !severityWasDecreased(
        severityIn(feedback?.payload ?? {}, clip),
        severityIn(currentFormErrors, clip),
        config.minimum_severity_improvement_required,
      ),
  });
}

/**
 * Whether to remind the person of an error before the exercise, as it went wrong earlier in the
 * workout.
 */
export function checkFormReminderConstraints(clip: CatalogVideo, props: ConstraintProps): boolean {
  const config = SEQUENCING_CONFIG.form_reminder;
  const { allPlayedVideos } = props;
  // A short exercise goes by the maxima recorded earlier, so it can get a reminder even if no
  // feedback clip was played. A longer one needs feedback that was played for this exercise type
  // and this error.
  const wasWrong = props.isShortExercise
    ? severityIn(props.pastFormErrorsMaxima, clip) !== undefined
    : allPlayedVideos.some(
        ({ catalogVideo: { videoType, exerciseTypeId, identifier } }) =>
          videoType === 'form_feedback' &&
          exerciseTypeId === props.exerciseTypeId &&
          identifier === clip.identifier,
      );
  const isRepeated =
    (config.avoid_repeating_same_variation_in_workout &&
      wasVideoVariationPlayed(clip, allPlayedVideos)) ||
    (config.avoid_repeating_same_identifier_in_workout &&
      sameIdentifierVideosAs(allPlayedVideos, clip).length > 0);
  return wasWrong && !isRepeated;
}
