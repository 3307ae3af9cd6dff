/*
 * Defines, as data, which form errors make an exercise harder or easier. A condition joins an
 * error, the severities that count, and a test of how many repetitions must have them. Small
 * helpers build the conditions, and the table groups them by exercise into those for progress and
 * those for regress. Nothing is evaluated here: evaluateAlgoRules looks up the exercise, counts
 * the repetitions and calls the test with the count and the total. Exercises can be absent from
 * the table, so a lookup has to handle undefined.
 */
import {
  RepErrorSeverity,
  type AdaptionAlgoRule,
  type ExerciseError,
  type ExerciseTypeId,
} from '#camera-workouts/vocabulary';

/** Whether enough repetitions meet a condition. */
type HasEnough = (count: number, total: number) => boolean;
/**
 * Also true for 0 of 0, as are `none` and `half`. The evaluator therefore has to check separately
 * that the error was judged at all.
 */
const all: HasEnough = (count, total) => count === total;
/**
 * Used with the severities that must not occur. It ignores the total, so one matching repetition
 * is enough to fail it.
 */
const none: HasEnough = (count) => count === 0;
const some: HasEnough = (count) => count > 0;
/**
 * Includes exactly half, unlike `overHalf`: 2 of 4 is enough here, but there 20 > 20 is false.
 */
const half: HasEnough = (count, total) => count >= total / 2;
// Calculates in tenths, as 0.6 times ten isn't exactly 6.
const overTenths =
  (tenths: number): HasEnough =>
  (count, total) =>
    10 * count > tenths * total;
/**
 * The comparison is strict. With 5 repetitions, 3 are enough, as 30 > 25, and 2 aren't, as 20 > 25
 * is false.
 */
const overHalf = overTenths(5);

export interface AdaptionCondition {
  error: ExerciseError;
  severities: readonly RepErrorSeverity[];
  /**
   * The evaluator passes the number of all repetitions as the total, also those in which this
   * error wasn't judged. With 4 repetitions of which 3 were judged perfect and one not at all,
   * `all` compares 3 with 4 and fails.
   */
  hasEnough: HasEnough;
}

/** A condition on the severities of an error. By default, all repetitions must meet it. */
const judgedAs =
  (...severities: RepErrorSeverity[]) =>
  (error: ExerciseError, hasEnough = all): AdaptionCondition => ({ error, severities, hasEnough });

const { PERFECT, OKAY, BAD, VERY_BAD } = RepErrorSeverity;
const perfect = judgedAs(PERFECT);
/**
 * Tolerates slight errors. A reverse lunge whose torso severities are '0101' still meets this
 * condition, while `perfect` would count only 2 of 4.
 */
const well = judgedAs(PERFECT, OKAY);
/**
 * Counts both of the worse severities, so '2230' gives 3.
 */
const bad = judgedAs(BAD, VERY_BAD);
/**
 * Leaves out BAD. For a kneeling push-up, '33332' gives 4 of 5, which isn't all, so the exercise
 * stays as it is.
 */
const veryBad = judgedAs(VERY_BAD);

/**
 * The keys are the names under which the results are reported. Results for progress and regress
 * end up in one map, so an exercise must not use the same name in both, or the regress result
 * would replace the other.
 */
type Conditions = Readonly<Partial<Record<AdaptionAlgoRule, AdaptionCondition>>>;

/**
 * When an exercise changes. It becomes harder if all conditions are met, and easier if one is, or
 * all with `needsAllToRegress`.
 */
interface Rule {
  /**
   * Must not be empty: every condition of an empty set counts as met, so the exercise would become
   * harder each time. These conditions also come first, and if they are all met, the ones for
   * regress no longer affect the decision.
   */
  progress: Conditions;
  /**
   * With no conditions here, an exercise never becomes easier, unless `needsAllToRegress` is set,
   * when an empty set would count as met.
   */
  regress: Conditions;
  /**
   * Makes regress stricter when an exercise has several conditions. A side squat with severities
   * '30', '11' and '03' meets two of its three and stays the same; with '12' in the middle it
   * meets all and becomes easier.
   */
  needsAllToRegress?: boolean;
}

/**
 * Shared by the left and the right lunge, so that both sides are judged alike. One bad repetition
 * is enough to regress: '00002' does so.
 */
const LATERAL_LUNGE: Rule = {
  progress: { AllRepsSevZeroIncompleteDescents: perfect('IncompleteDescent') },
  regress: { AtLeastOneAboveSevOneIncompleteDescent: bad('IncompleteDescent', some) },
};
/**
 * Both sides share this as well. It is more lenient than the plain lunge: of 5 repetitions, 2 bad
 * ones change nothing, as 20 > 20 is false, and 3 lead to regress.
 */
const LATERAL_LUNGE_KNEE_RAISE: Rule = {
  progress: { AllRepsSevZeroIncompleteDescents: perfect('IncompleteDescent') },
  regress: {
    NumAboveSevTwoIncompleteDescentGraterThanFortyPercentReps: bad(
      'IncompleteDescent',
      overTenths(4),
    ),
  },
};
/**
 * Shared by both legs. Between the two conditions lies a wide range without a change: with 2 very
 * bad repetitions out of 5, it is neither perfect nor over half.
 */
const SINGLE_LEG_DEADLIFT: Rule = {
  progress: { AllRepsSevZeroShoulders: perfect('ShouldersUnevenSingleLegDeadlift') },
  regress: {
    NumSevThreeShouldersGraterThanFiftyPercentReps: veryBad(
      'ShouldersUnevenSingleLegDeadlift',
      overHalf,
    ),
  },
};

/**
 * The rules for each exercise. Their names are uploaded, so they can't change. If a name doesn't
 * match its condition, the condition is right.
 */
export const ADAPTION_RULES: Readonly<Partial<Record<ExerciseTypeId, Rule>>> = {
  pushup: {
    progress: {
      AllRepsSevZeroIncompleteDescents: perfect('IncompleteDescent'),
      AllRepsSevZeroHips: perfect('HipsBelowLineOfShoulderAndAnklePushUp'),
      AllRepsSevZeroHead: perfect('HeadDroppingDownward'),
    },
    regress: {
      NumAboveSevOneHipsGraterThanFiftyPercentReps: bad(
        'HipsBelowLineOfShoulderAndAnklePushUp',
        overHalf,
      ),
    },
  },
  kneeling_pushup: {
    progress: {
      AllRepsSevZeroIncompleteDescents: perfect('IncompleteDescent'),
      AllRepsSevZeroHips: perfect('HipsAboveLineOfShoulderToKnee'),
      AllRepsSevZeroHead: perfect('HeadDroppingDownward'),
    },
    regress: { AllRepsSevThreeIncompleteDescent: veryBad('IncompleteDescent') },
  },
  plank_to_down_dog: {
    progress: { AllRepsSevZeroHips: perfect('HipsBelowLineOfShoulderToAnkle') },
    regress: {
      NumAboveSevOneHipsGraterThanFiftyPercentReps: bad('HipsBelowLineOfShoulderToAnkle', overHalf),
    },
  },
  alternating_v_up: {
    progress: { AllRepsBelowSevTwoIncompleteReach: well('IncompleteReach') },
    regress: {
      NumAboveSevOneIncompleteReachGraterThanNinetyPercentReps: bad(
        'IncompleteReach',
        overTenths(9),
      ),
    },
  },
  squat_thrust: {
    progress: {
      AllRepsSevZeroHipsAboveLine: perfect('HipsAboveLineOfShoulderToAnkle'),
      AllRepsSevZeroHipsBelowLine: perfect('HipsBelowLineOfShoulderToAnkle'),
    },
    regress: {
      NumAboveSevOneHipsAboveLineGraterThanFiftyPercentReps: bad(
        'HipsAboveLineOfShoulderToAnkle',
        half,
      ),
      NumAboveSevOneHipsBelowLineGraterThanFiftyPercentReps: bad(
        'HipsBelowLineOfShoulderToAnkle',
        half,
      ),
    },
  },
  squat_front: {
    progress: { AllRepsSevZeroKnee: perfect('KneeInsideMidlineOfFoot') },
    regress: { AllRepsAboveSevOneKnee: bad('KneeInsideMidlineOfFoot') },
  },
  squat_side: {
    progress: {
      AllRepsSevZeroHead: perfect('HeadForwardOfKnees'),
      AllRepsSevZeroHeels: perfect('HeelsOffFloorSquat'),
      AllRepsSevZeroHips: perfect('HipsNotBelowTopOfKnees'),
    },
    regress: {
      AtLeastOneSevThreeHead: veryBad('HeadForwardOfKnees', some),
      AtLeastOneAboveSevOneHeels: bad('HeelsOffFloorSquat', some),
      AtLeasetOneSevThreeHips: veryBad('HipsNotBelowTopOfKnees', some),
    },
    needsAllToRegress: true,
  },
  reverse_lunge: {
    progress: {
      AllRepsBelowSevTwoTorso: well('TorsoTilt'),
      AllRepsSevZeroKnee: perfect('KneeTrackingInsideMidlineOfFoot'),
    },
    regress: { NumAboveSevOneTorsoGraterThanTenPercentReps: bad('TorsoTilt', overTenths(1)) },
  },
  good_morning: {
    progress: { AllRepsSevZeroRoundedBack: perfect('RoundedBack') },
    regress: {
      NumAboveSevOneRoundedBackGraterThanNinetyPercentReps: bad('RoundedBack', overTenths(9)),
    },
  },
  lateral_lunge_left: LATERAL_LUNGE,
  lateral_lunge_right: LATERAL_LUNGE,
  jump_squat: {
    progress: { AllRepsSevZeroIncompleteDescents: perfect('KneeTracksInsideLineOfFoot') },
    regress: {
      NumSevThreeIncompleteDescentGraterThanFiftyPercentReps: veryBad(
        'KneeTracksInsideLineOfFoot',
        overHalf,
      ),
    },
  },
  plank_with_ankle_taps: {
    progress: {
      AllRepsSevZeroHipsAboveLine: perfect('HipsAboveLineOfShoulderToAnkle'),
      AllRepsSevZeroHipsBelowLine: perfect('HipsBelowLineOfShoulderToAnkle'),
    },
    regress: {
      NumSevThreeHipsBelowLineGraterThanFiftyPercentReps: veryBad(
        'HipsBelowLineOfShoulderToAnkle',
        overHalf,
      ),
    },
  },
  single_leg_deadlift_left: SINGLE_LEG_DEADLIFT,
  single_leg_deadlift_right: SINGLE_LEG_DEADLIFT,
  t_push_up: {
    progress: {
      AllRepsSevZeroHead: perfect('HeadDroppingDownward'),
      AllRepsSevZeroHips: perfect('HipsBelowLineOfShoulderToAnkle'),
      AllRepsSevZeroIncompleteDescents: perfect('IncompleteDescent'),
    },
    regress: {
      NumSevThreeIncompleteDescentGraterThanFiftyPercentReps: veryBad(
        'IncompleteDescent',
        overHalf,
      ),
    },
  },
  reverse_lunge_with_rotation: {
    progress: { AllRepsSevZeroTorso: perfect('TorsoTilt') },
    regress: { NumAboveSevThreeTorsoGraterThanTenPercentReps: veryBad('TorsoTilt', overHalf) },
  },
  lateral_lunge_knee_raise_right: LATERAL_LUNGE_KNEE_RAISE,
  lateral_lunge_knee_raise_left: LATERAL_LUNGE_KNEE_RAISE,
  sumo_squat: {
    progress: {
      NumSevZeroFeetTooCloseGraterThanSixtyPercentReps: perfect(
        'FeetTooCloseTogether',
        overTenths(6),
      ),
      NumSevZeroHipsToHighGraterThanSixtyPercentReps: perfect('HipsTooHigh', overTenths(6)),
      allRepsBelowSevTwoFeetTooClose: bad('FeetTooCloseTogether', none),
      allRepsBelowSevTwoHipsToHigh: bad('HipsTooHigh', none),
    },
    regress: {
      NumSevThreeFeetTooCloseGraterThanSixtyPercentReps: veryBad(
        'FeetTooCloseTogether',
        overTenths(6),
      ),
      NumSevThreeHipsToHighGraterThanSixtyPercentReps: veryBad('HipsTooHigh', overTenths(6)),
    },
  },
};
