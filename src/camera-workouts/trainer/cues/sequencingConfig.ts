/*
 * Holds the adjustable rules for choosing trainer clips, with a group of settings for each kind of
 * cue. The checks read the groups from the shared `SEQUENCING_CONFIG`. A change replaces a whole
 * group with a merged copy and a reset puts the default groups back, while the outer object stays
 * the same. Code that keeps the outer object therefore sees changes, but code that keeps a group
 * doesn't.
 */
import { motivationVideoTypes, type VideoType } from '#camera-workouts/vocabulary';

/** The rules for a clip that only fills time. */
export interface FillerConfig {
  /**
   * Holds the clip back until both the set-up and the empty repetitions have played.
   */
  avoid_playing_right_after_set_up: boolean;
  avoid_playing_during_irregular_pace: boolean;
  avoid_playing_during_inactivity: boolean;
  /**
   * The two rules for the workout look at all played clips, the one for the exercise below at the
   * recent clips.
   */
  avoid_repeating_same_variation_in_workout: boolean;
  avoid_repeating_same_identifier_in_workout: boolean;
  avoid_repeating_same_type_in_exercise: boolean;
  /**
   * Motivation clips count as fillers here, so a filler can't directly follow one of those either.
   */
  avoid_playing_filler_cues_consecutively: boolean;
  minimum_required_rep_count: number;
  /**
   * Works as a lower bound: the clip is refused when too few repetitions are left. For fillers, a
   * slow pace is taken into account as well.
   */
  maximum_remaining_rep_count: number;
  minimum_distance_from_last_cue_of_same_type: number;
  /** How often the clip may play in a workout. Undefined means no limit. */
  maximum_times_played_during_workout?: number;
}

export interface PaceConfig {
  /**
   * Setting both flags would refuse the clip in every case, since there either are errors or there
   * aren't.
   */
  avoid_playing_when_user_has_errors: boolean;
  avoid_playing_when_user_has_no_errors: boolean;
  avoid_repeating_same_type_in_exercise: boolean;
  /**
   * Inclusive: at 1.5, an average of exactly 1.5 counts as an error.
   */
  user_errors_max_avg_severity: number;
  minimum_required_rep_count: number;
  /**
   * The clip is refused if fewer repetitions than this are left.
   */
  maximum_remaining_rep_count: number;
  /**
   * Counted over all pace types, including the pace filler, not just the clip's own.
   */
  minimum_distance_from_last_cue_of_same_type: number;
}

/**
 * The rules by which the trainer's clips are chosen. Distances are numbers of clips, counted back
 * from the newest. Severities are those of `RepErrorSeverity`, or their averages.
 */
export interface SequencingConfig {
  short_exercises: { rep_count_upper_range_for_short_exercise: number };
  breathe_filler: FillerConfig;
  form_filler: FillerConfig;
  pace_filler: FillerConfig;
  personality_filler: FillerConfig;
  value_filler: FillerConfig;
  motivation_cues: {
    /**
     * Applies between motivation clips of any type, while the distance in `filler_config` is for
     * clips of the same type.
     */
    minimum_distance_from_last_motivation_cue: number;
    user_errors_max_avg_severity: number;
    filler_config: FillerConfig;
  };
  waiting_cues: { minimum_required_rep_count: number };
  rest_cues: { minimum_required_rep_count: number };
  rep_counting_cues: {
    minimum_distance_from_last_cue_of_same_type: number;
    avoid_repeating_same_variation_in_workout: boolean;
    disable_for_short_exercises: boolean;
  };
  pace_slow: PaceConfig;
  pace_good: PaceConfig;
  pace_fast: PaceConfig;
  form_feedback: {
    /** The number of repetitions for the average severity. */
    window_size_for_average_calculation: number;
    /**
     * An error whose average is below this isn't named. One that equals it is.
     */
    minimum_recent_average_severity: number;
    minimum_required_rep_count: number;
    maximum_remaining_rep_count: number;
    minimum_distance_from_last_cue_of_same_type: number;
    /**
     * Measured from the last confirmation, so that feedback doesn't directly follow praise.
     */
    minimum_distance_from_last_form_cue: number;
    /**
     * Counted in repetitions, not clips, and only for the same error.
     */
    minimum_distance_from_last_cue_in_reps: number;
    avoid_repeating_same_variation_in_workout: boolean;
    /**
     * How often an error may be mentioned in a workout, and how often after that number of
     * repetitions.
     */
    max_cue_count_for_rep_count: number;
    max_cue_count_for_above_rep_count: number;
    /**
     * From this number of repetitions of the exercise type on, the higher limit replaces the lower
     * one.
     */
    max_cue_count_rep_count_threshold: number;
  };
  form_confirmation: {
    minimum_required_rep_count: number;
    maximum_remaining_rep_count: number;
    minimum_distance_from_last_cue_of_same_type: number;
    /**
     * Measured from the last feedback, which gives the person some time to correct the error
     * before the praise.
     */
    minimum_distance_from_last_form_cue: number;
    avoid_repeating_same_variation_in_workout: boolean;
    /**
     * The drop from the severity stored with the feedback to the current one. At 1, going from 2
     * to 1 is enough.
     */
    minimum_severity_improvement_required: number;
  };
  form_reminder: {
    avoid_repeating_same_identifier_in_workout: boolean;
    avoid_repeating_same_variation_in_workout: boolean;
  };
  /** All of these are in seconds, although the first one's name says otherwise. */
  empty_reps: {
    cut_away_distance_from_marker_mili: number;
    cut_to_outro_faster: boolean;
    fast_cut_away_delay: number;
    fast_cut_away_minimum: number;
  };
  set_up: { avoid_repeating_same_cue: boolean };
}

/**
 * Some groups below use this very object and others a copy with a few changes. Sharing it is
 * harmless as long as groups are replaced and not written to: changing `form_filler` then leaves
 * `pace_filler` as it was.
 */
const FILLER: FillerConfig = {
  avoid_playing_right_after_set_up: true,
  avoid_playing_during_irregular_pace: true,
  avoid_playing_during_inactivity: true,
  avoid_repeating_same_variation_in_workout: true,
  avoid_repeating_same_identifier_in_workout: false,
  avoid_repeating_same_type_in_exercise: false,
  avoid_playing_filler_cues_consecutively: true,
  minimum_required_rep_count: 2,
  maximum_remaining_rep_count: 2,
  minimum_distance_from_last_cue_of_same_type: 4,
};

/**
 * Shared by the slow and fast groups, with the same condition that nobody writes to it directly.
 */
const PACE: PaceConfig = {
  avoid_playing_when_user_has_errors: false,
  avoid_playing_when_user_has_no_errors: false,
  avoid_repeating_same_type_in_exercise: true,
  user_errors_max_avg_severity: 1.5,
  minimum_required_rep_count: 3,
  maximum_remaining_rep_count: 2,
  minimum_distance_from_last_cue_of_same_type: 3,
};

/**
 * The source for the start and for each reset. Its groups are also those in use until they're
 * changed, so writing into a group would alter the defaults too.
 */
const DEBUG_DEFAULT_SEQUENCING_CONFIG: Readonly<SequencingConfig> = {
  short_exercises: { rep_count_upper_range_for_short_exercise: 4 },
  breathe_filler: { ...FILLER, maximum_times_played_during_workout: 4 },
  form_filler: FILLER,
  pace_filler: FILLER,
  personality_filler: { ...FILLER, maximum_times_played_during_workout: 3 },
  value_filler: { ...FILLER, maximum_times_played_during_workout: 3 },
  motivation_cues: {
    minimum_distance_from_last_motivation_cue: 5,
    user_errors_max_avg_severity: 1.5,
    filler_config: { ...FILLER, minimum_required_rep_count: 3, maximum_remaining_rep_count: 1 },
  },
  waiting_cues: { minimum_required_rep_count: 1 },
  rest_cues: { minimum_required_rep_count: 1 },
  rep_counting_cues: {
    minimum_distance_from_last_cue_of_same_type: 2,
    avoid_repeating_same_variation_in_workout: false,
    disable_for_short_exercises: true,
  },
  pace_slow: PACE,
  pace_good: { ...PACE, avoid_playing_when_user_has_errors: true },
  pace_fast: PACE,
  form_feedback: {
    window_size_for_average_calculation: 3,
    minimum_recent_average_severity: 1.5,
    minimum_required_rep_count: 3,
    maximum_remaining_rep_count: 1,
    minimum_distance_from_last_cue_of_same_type: 2,
    minimum_distance_from_last_form_cue: 1,
    minimum_distance_from_last_cue_in_reps: 4,
    avoid_repeating_same_variation_in_workout: false,
    max_cue_count_for_rep_count: 2,
    max_cue_count_for_above_rep_count: 3,
    max_cue_count_rep_count_threshold: 20,
  },
  form_confirmation: {
    minimum_required_rep_count: 1,
    maximum_remaining_rep_count: 1,
    minimum_distance_from_last_cue_of_same_type: 2,
    minimum_distance_from_last_form_cue: 1,
    avoid_repeating_same_variation_in_workout: false,
    minimum_severity_improvement_required: 1,
  },
  form_reminder: {
    avoid_repeating_same_identifier_in_workout: true,
    avoid_repeating_same_variation_in_workout: true,
  },
  empty_reps: {
    cut_away_distance_from_marker_mili: 0.15,
    cut_to_outro_faster: true,
    fast_cut_away_delay: 0.5,
    fast_cut_away_minimum: 1,
  },
  set_up: { avoid_repeating_same_cue: true },
};

/**
 * The present rules. Read them for each decision, as the developer pages can change them during a
 * workout.
 */
export const SEQUENCING_CONFIG: {
  /**
   * The settings within a group are read-only, but the group itself can be replaced. This steers
   * changes to `changeSequencingConfig`.
   */
  [Cue in keyof SequencingConfig]: Readonly<SequencingConfig[Cue]>;
} = { ...DEBUG_DEFAULT_SEQUENCING_CONFIG };

export function changeSequencingConfig<Cue extends keyof SequencingConfig>(
  cue: Cue,
  settings: Partial<SequencingConfig[Cue]>,
): void {
  // Builds a new group, which leaves the defaults intact. Settings that aren't given keep their
  // present value, not the default one. An explicit undefined does overwrite, and that is how a
  // limit is lifted.
  Object.assign(SEQUENCING_CONFIG, { [cue]: { ...SEQUENCING_CONFIG[cue], ...settings } });
}

export function resetSequencingConfig(): void {
  // Writes into the existing object, as other modules have imported it. All groups are in the
  // defaults, so no change survives.
  Object.assign(SEQUENCING_CONFIG, DEBUG_DEFAULT_SEQUENCING_CONFIG);
}

/** The clips that fill time while the person trains. */
export const FILLER_CUE_VIDEO_TYPES = [
  'breathe',
  'form_filler',
  'pace_filler',
  'personality',
  'value',
  ...motivationVideoTypes,
] as const satisfies readonly VideoType[];
