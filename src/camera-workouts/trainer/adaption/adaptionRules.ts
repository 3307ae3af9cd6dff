import {
  RepErrorSeverity,
  type AdaptionAlgoRule,
  type ExerciseError,
  type ExerciseTypeId,
} from '#camera-workouts/vocabulary';

type Severities = readonly RepErrorSeverity[];

const { PERFECT, OKAY, BAD, VERY_BAD } = RepErrorSeverity;
const PERFECTLY: Severities = [PERFECT];
const WELL: Severities = [PERFECT, OKAY];
const BADLY: Severities = [BAD, VERY_BAD];
const VERY_BADLY: Severities = [VERY_BAD];

/** How many of the repetitions have to be of these severities. */
type HasEnough = (count: number, total: number) => boolean;
const all: HasEnough = (count, total) => count === total;
const none: HasEnough = (count) => count === 0;
const some: HasEnough = (count) => count > 0;
const half: HasEnough = (count, total) => count >= total / 2;
// In tenths, since 0.6 times ten isn't quite 6.
const overTenths =
  (tenths: number): HasEnough =>
  (count, total) =>
    10 * count > tenths * total;
const overHalf = overTenths(5);

export type AdaptionCondition = readonly [AdaptionAlgoRule, HasEnough, Severities, ExerciseError];

/** It becomes harder when all conditions hold, and easier when any does, unless all have to. */
interface Rule {
  progress: readonly AdaptionCondition[];
  regress: readonly AdaptionCondition[];
  needsAllToRegress?: boolean;
}

const LATERAL_LUNGE: Rule = {
  progress: [['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'IncompleteDescent']],
  regress: [['AtLeastOneAboveSevOneIncompleteDescent', some, BADLY, 'IncompleteDescent']],
};
const LATERAL_LUNGE_KNEE_RAISE: Rule = {
  progress: [['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'IncompleteDescent']],
  regress: [
    [
      'NumAboveSevTwoIncompleteDescentGraterThanFortyPercentReps',
      overTenths(4),
      BADLY,
      'IncompleteDescent',
    ],
  ],
};
const SINGLE_LEG_DEADLIFT: Rule = {
  progress: [['AllRepsSevZeroShoulders', all, PERFECTLY, 'ShouldersUnevenSingleLegDeadlift']],
  regress: [
    [
      'NumSevThreeShouldersGraterThanFiftyPercentReps',
      overHalf,
      VERY_BADLY,
      'ShouldersUnevenSingleLegDeadlift',
    ],
  ],
};

/** The names are those that are uploaded. Where one tells something else, the condition is right. */
export const ADAPTION_RULES: Readonly<Partial<Record<ExerciseTypeId, Rule>>> = {
  pushup: {
    progress: [
      ['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'IncompleteDescent'],
      ['AllRepsSevZeroHips', all, PERFECTLY, 'HipsBelowLineOfShoulderAndAnklePushUp'],
      ['AllRepsSevZeroHead', all, PERFECTLY, 'HeadDroppingDownward'],
    ],
    regress: [
      [
        'NumAboveSevOneHipsGraterThanFiftyPercentReps',
        overHalf,
        BADLY,
        'HipsBelowLineOfShoulderAndAnklePushUp',
      ],
    ],
  },
  kneeling_pushup: {
    progress: [
      ['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'IncompleteDescent'],
      ['AllRepsSevZeroHips', all, PERFECTLY, 'HipsAboveLineOfShoulderToKnee'],
      ['AllRepsSevZeroHead', all, PERFECTLY, 'HeadDroppingDownward'],
    ],
    regress: [['AllRepsSevThreeIncompleteDescent', all, VERY_BADLY, 'IncompleteDescent']],
  },
  plank_to_down_dog: {
    progress: [['AllRepsSevZeroHips', all, PERFECTLY, 'HipsBelowLineOfShoulderToAnkle']],
    regress: [
      [
        'NumAboveSevOneHipsGraterThanFiftyPercentReps',
        overHalf,
        BADLY,
        'HipsBelowLineOfShoulderToAnkle',
      ],
    ],
  },
  alternating_v_up: {
    progress: [['AllRepsBelowSevTwoIncompleteReach', all, WELL, 'IncompleteReach']],
    regress: [
      [
        'NumAboveSevOneIncompleteReachGraterThanNinetyPercentReps',
        overTenths(9),
        BADLY,
        'IncompleteReach',
      ],
    ],
  },
  squat_thrust: {
    progress: [
      ['AllRepsSevZeroHipsAboveLine', all, PERFECTLY, 'HipsAboveLineOfShoulderToAnkle'],
      ['AllRepsSevZeroHipsBelowLine', all, PERFECTLY, 'HipsBelowLineOfShoulderToAnkle'],
    ],
    regress: [
      [
        'NumAboveSevOneHipsAboveLineGraterThanFiftyPercentReps',
        half,
        BADLY,
        'HipsAboveLineOfShoulderToAnkle',
      ],
      [
        'NumAboveSevOneHipsBelowLineGraterThanFiftyPercentReps',
        half,
        BADLY,
        'HipsBelowLineOfShoulderToAnkle',
      ],
    ],
  },
  squat_front: {
    progress: [['AllRepsSevZeroKnee', all, PERFECTLY, 'KneeInsideMidlineOfFoot']],
    regress: [['AllRepsAboveSevOneKnee', all, BADLY, 'KneeInsideMidlineOfFoot']],
  },
  squat_side: {
    progress: [
      ['AllRepsSevZeroHead', all, PERFECTLY, 'HeadForwardOfKnees'],
      ['AllRepsSevZeroHeels', all, PERFECTLY, 'HeelsOffFloorSquat'],
      ['AllRepsSevZeroHips', all, PERFECTLY, 'HipsNotBelowTopOfKnees'],
    ],
    regress: [
      ['AtLeastOneSevThreeHead', some, VERY_BADLY, 'HeadForwardOfKnees'],
      ['AtLeastOneAboveSevOneHeels', some, BADLY, 'HeelsOffFloorSquat'],
      ['AtLeasetOneSevThreeHips', some, VERY_BADLY, 'HipsNotBelowTopOfKnees'],
    ],
    needsAllToRegress: true,
  },
  reverse_lunge: {
    progress: [
      ['AllRepsBelowSevTwoTorso', all, WELL, 'TorsoTilt'],
      ['AllRepsSevZeroKnee', all, PERFECTLY, 'KneeTrackingInsideMidlineOfFoot'],
    ],
    regress: [['NumAboveSevOneTorsoGraterThanTenPercentReps', overTenths(1), BADLY, 'TorsoTilt']],
  },
  good_morning: {
    progress: [['AllRepsSevZeroRoundedBack', all, PERFECTLY, 'RoundedBack']],
    regress: [
      ['NumAboveSevOneRoundedBackGraterThanNinetyPercentReps', overTenths(9), BADLY, 'RoundedBack'],
    ],
  },
  lateral_lunge_left: LATERAL_LUNGE,
  lateral_lunge_right: LATERAL_LUNGE,
  jump_squat: {
    progress: [['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'KneeTracksInsideLineOfFoot']],
    regress: [
      [
        'NumSevThreeIncompleteDescentGraterThanFiftyPercentReps',
        overHalf,
        VERY_BADLY,
        'KneeTracksInsideLineOfFoot',
      ],
    ],
  },
  plank_with_ankle_taps: {
    progress: [
      ['AllRepsSevZeroHipsAboveLine', all, PERFECTLY, 'HipsAboveLineOfShoulderToAnkle'],
      ['AllRepsSevZeroHipsBelowLine', all, PERFECTLY, 'HipsBelowLineOfShoulderToAnkle'],
    ],
    regress: [
      [
        'NumSevThreeHipsBelowLineGraterThanFiftyPercentReps',
        overHalf,
        VERY_BADLY,
        'HipsBelowLineOfShoulderToAnkle',
      ],
    ],
  },
  single_leg_deadlift_left: SINGLE_LEG_DEADLIFT,
  single_leg_deadlift_right: SINGLE_LEG_DEADLIFT,
  t_push_up: {
    progress: [
      ['AllRepsSevZeroHead', all, PERFECTLY, 'HeadDroppingDownward'],
      ['AllRepsSevZeroHips', all, PERFECTLY, 'HipsBelowLineOfShoulderToAnkle'],
      ['AllRepsSevZeroIncompleteDescents', all, PERFECTLY, 'IncompleteDescent'],
    ],
    regress: [
      [
        'NumSevThreeIncompleteDescentGraterThanFiftyPercentReps',
        overHalf,
        VERY_BADLY,
        'IncompleteDescent',
      ],
    ],
  },
  reverse_lunge_with_rotation: {
    progress: [['AllRepsSevZeroTorso', all, PERFECTLY, 'TorsoTilt']],
    regress: [['NumAboveSevThreeTorsoGraterThanTenPercentReps', overHalf, VERY_BADLY, 'TorsoTilt']],
  },
  lateral_lunge_knee_raise_right: LATERAL_LUNGE_KNEE_RAISE,
  lateral_lunge_knee_raise_left: LATERAL_LUNGE_KNEE_RAISE,
  sumo_squat: {
    progress: [
      [
        'NumSevZeroFeetTooCloseGraterThanSixtyPercentReps',
        overTenths(6),
        PERFECTLY,
        'FeetTooCloseTogether',
      ],
      ['NumSevZeroHipsToHighGraterThanSixtyPercentReps', overTenths(6), PERFECTLY, 'HipsTooHigh'],
      ['allRepsBelowSevTwoFeetTooClose', none, BADLY, 'FeetTooCloseTogether'],
      ['allRepsBelowSevTwoHipsToHigh', none, BADLY, 'HipsTooHigh'],
    ],
    regress: [
      [
        'NumSevThreeFeetTooCloseGraterThanSixtyPercentReps',
        overTenths(6),
        VERY_BADLY,
        'FeetTooCloseTogether',
      ],
      ['NumSevThreeHipsToHighGraterThanSixtyPercentReps', overTenths(6), VERY_BADLY, 'HipsTooHigh'],
    ],
  },
};
