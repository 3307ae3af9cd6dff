/*
 * Picks the rules for a clip by its type and tells whether it still fits what the person is doing.
 * The table leads to the filler, motivation, form and pace checks, and to the smaller checks for
 * waiting, rest and counting that are defined here. A type without an entry is accepted. Settings
 * are read during each check, so a change applies to clips that were queued before it.
 */
import type { CatalogVideo } from '#camera-workouts/slice';

import { typeWasRecentlyPlayed, wasVideoVariationPlayed } from './clipHistory';
import type { ConstraintProps } from './ConstraintProps';
import { checkFillerConstraints, checkMotivationConstraints } from './fillerConstraints';
import {
  checkFormConfirmationConstraintsRepBased,
  checkFormFeedbackConstraints,
  checkFormReminderConstraints,
} from './formConstraints';
import {
  checkFastPaceCueConstraints,
  checkGoodPaceCueConstraints,
  checkSlowPaceCueConstraints,
} from './paceConstraints';
import { SEQUENCING_CONFIG, type FillerConfig } from './sequencingConfig';

/**
 * True means that the clip fits, the opposite of the functions in `Refusals`.
 */
type Constraint = (clip: CatalogVideo, props: ConstraintProps) => boolean;

/**
 * Checks the clips for a person who has stopped. The last of the three is for one who has given up.
 */
function checkWaitingCueConstraints({ videoType }: CatalogVideo, props: ConstraintProps): boolean {
  const { state } = props.workoutActivity;
  const isWaitedFor = state === 'WAITING' || state === 'INACTIVE';
  if (!isWaitedFor) return false;
  if (props.repCount < SEQUENCING_CONFIG.waiting_cues.minimum_required_rep_count) return false;
  // There is no check for a recent play here, so the last clip may be repeated for as long as the
  // person is inactive.
  if (state === 'INACTIVE') return videoType === 'waiting_3';
  // While waiting, the first two types may follow each other, but neither directly follows itself.
  return videoType !== 'waiting_3' && !typeWasRecentlyPlayed(videoType, 1, props.recentVideos);
}

const checkRestCueConstraints: Constraint = (_clip, { repCount, workoutActivity }) =>
  workoutActivity.state === 'REST' &&
  repCount >= SEQUENCING_CONFIG.rest_cues.minimum_required_rep_count;

function isRightCount({ identifier }: CatalogVideo, { repCount, repsLeft }: ConstraintProps) {
  if (identifier === 'half_way' || identifier === 'halfway') {
    // Half-way holds from the middle until slightly after it, so a late clip can still play. Of 12
    // repetitions, 6 done (6 - 6 = 0) and 7 done (7 - 5 = 2) fit, while 8 done (8 - 4 = 4)
    // doesn't.
    return repCount >= repsLeft && repCount - repsLeft <= 2;
  }
  // A missing identifier becomes the text "undefined", which doesn't match, so the clip is
  // refused. For `6_reps_left` the count is 6, and exactly 6 repetitions must be left.
  const [, count] = /^(\d+)_reps_left/.exec(String(identifier)) ?? [];
  return count !== undefined && Number(count) === repsLeft;
}

function checkRepCountingCueConstraints(clip: CatalogVideo, props: ConstraintProps): boolean {
  const config = SEQUENCING_CONFIG.rep_counting_cues;
  const distance = config.minimum_distance_from_last_cue_of_same_type;
  const isRefused =
    (props.isShortExercise && config.disable_for_short_exercises) ||
    typeWasRecentlyPlayed('rep_counting', distance, props.recentVideos) ||
    !isRightCount(clip, props) ||
    (config.avoid_repeating_same_variation_in_workout &&
      wasVideoVariationPlayed(clip, props.allPlayedVideos));
  return !isRefused;
}

/**
 * Takes a function instead of the settings, because `changeSequencingConfig` replaces the group's
 * object. A group that was read when the table was built would keep the old values.
 */
const asFiller =
  (getConfig: () => FillerConfig): Constraint =>
  (clip, props) =>
    checkFillerConstraints(clip, props, getConfig());

const CONSTRAINTS: Readonly<Partial<Record<CatalogVideo['videoType'], Constraint>>> = {
  breathe: asFiller(() => SEQUENCING_CONFIG.breathe_filler),
  form_filler: asFiller(() => SEQUENCING_CONFIG.form_filler),
  pace_filler: asFiller(() => SEQUENCING_CONFIG.pace_filler),
  personality: asFiller(() => SEQUENCING_CONFIG.personality_filler),
  value: asFiller(() => SEQUENCING_CONFIG.value_filler),
  motivation_short: checkMotivationConstraints,
  motivation_later: checkMotivationConstraints,
  motivation_errors: checkMotivationConstraints,
  motivation_no_errors: checkMotivationConstraints,
  waiting_1: checkWaitingCueConstraints,
  waiting_2: checkWaitingCueConstraints,
  waiting_3: checkWaitingCueConstraints,
  rest: checkRestCueConstraints,
  rep_counting: checkRepCountingCueConstraints,
  pace_slow: checkSlowPaceCueConstraints,
  pace_good: checkGoodPaceCueConstraints,
  pace_fast: checkFastPaceCueConstraints,
  form_feedback: checkFormFeedbackConstraints,
  // No current severities are passed, so the improvement can't be shown and this accepts the clip
  // only while `isRevalidating` is true.
  form_confirmation: (clip, props) => checkFormConfirmationConstraintsRepBased(clip, props),
  form_reminder: checkFormReminderConstraints,
};

/**
 * Whether a clip fits what the person is doing. This is checked before it's queued, and again
 * before it plays.
 */
export const isUpcomingVideoStillValid: Constraint = (clip, props) =>
  CONSTRAINTS[clip.videoType]?.(clip, props) ?? true;
