import { enumOf } from '#platform/utilities';

/** The types of clips within an exercise or a round. */
export const VideoType = enumOf([
  'set_up_first_round',
  'set_up_second_round',
  'set_up_later_rounds',
  'set_up_switch_sides',
  'set_up_reps',
  'empty_reps',
  'rep_counting',
  'form_feedback',
  'form_confirmation',
  'form_reminder',
  'form_filler',
  'pace_slow',
  'pace_good',
  'pace_fast',
  'pace_filler',
  'waiting_1',
  'waiting_2',
  'waiting_3',
  'rest',
  'motivation_short',
  'motivation_errors',
  'motivation_no_errors',
  'motivation_later',
  'breathe',
  'breathe_later',
  'personality',
  'personality_later',
  'value',
  'value_later',
  'transition',
  'exercise_outro',
  'exercise_outro_later',
  'out_of_frame',
  'round_end_card',
  'cooldown_complete_card',
  'ftue',
  'placeholder',
]);
export type VideoType = keyof typeof VideoType;

/** The types of clips that a workout plays once. */
export const WorkoutVideoType = enumOf([
  'ftue',
  'workout_intro',
  'workout_overview_card',
  'warmup',
  'warmup_complete_card',
  'cooldown',
  'cooldown_complete_card',
  'workout_outro',
]);
export type WorkoutVideoType = keyof typeof WorkoutVideoType;

export const motivationVideoTypes = [
  'motivation_short',
  'motivation_errors',
  'motivation_no_errors',
  'motivation_later',
] as const satisfies readonly VideoType[];

/**
 * The angles from which clips are recorded. A clip that begins and ends at different ones has two.
 */
export const ALL_VIDEO_ANGLES = ['A', 'B', 'C', 'D'] as const;
export type VideoAngle = (typeof ALL_VIDEO_ANGLES)[number];
