import { enumOf } from '#platform/utilities';

// The vocabularies of the recommendation service, by the names that the rest of the plan uses.

type ValueOf<Vocabulary> = Vocabulary[keyof Vocabulary];

export const PlanStatusEnum = enumOf(['ACTIVE', 'CANCELED', 'COMPLETED']);
export type PlanStatusEnum = ValueOf<typeof PlanStatusEnum>;

export const PlanDurationEnum = enumOf(['DAY', 'WEEK', 'MONTH', 'YEAR']);
export type PlanDurationEnum = ValueOf<typeof PlanDurationEnum>;

export const PlanDifficultyLevelEnum = enumOf(['EASY', 'MEDIUM', 'HARD']);
export type PlanDifficultyLevelEnum = ValueOf<typeof PlanDifficultyLevelEnum>;

export const PlanDayTypeEnum = { WORKOUT: 'WORKOUT', CHECKIN: 'CHECK_IN', REST: 'REST' } as const;
export type PlanDayTypeEnum = ValueOf<typeof PlanDayTypeEnum>;

export const ContentTypeEnum = {
  WORKOUT: 'WORKOUT',
  /** A workout in front of the camera, which counts the repetitions. */
  AIWORKOUT: 'AI_WORKOUT',
  CHECKINWORKOUT: 'CHECK_IN_WORKOUT',
} as const;

export const FitnessImpactEnum = enumOf(['Strength', 'Cardio', 'Movement']);

/** The measurements that belong to goals. */
export const BenchmarkTypeEnumV2 = {
  BODYSCAN: 'BODY_SCAN',
  MOVEMENT: 'MOVEMENT',
  RESTINGHEARTRATE: 'RESTING_HEART_RATE',
  MANUALWEIGHTENTRY: 'MANUAL_WEIGHT_ENTRY',
  STRENGTH: 'STRENGTH',
} as const;
export type BenchmarkTypeEnumV2 = ValueOf<typeof BenchmarkTypeEnumV2>;

/** The measurement that is due next, in a plan of the first generation. */
export const BenchmarkTypeEnum = {
  BODYSCAN: 'BODY_SCAN',
  MOVEMENTSCAN: 'MOVEMENT_SCAN',
} as const;

/** The goals of a whole plan. */
export const OutcomeGoalTypeEnum = {
  LOSEFAT: 'LOSE_FAT',
  MOVEBETTER: 'MOVE_BETTER',
  GAINMUSCLE: 'GAIN_MUSCLE',
  CARDIOOVERALL: 'CARDIO_OVERALL',
  NOGOAL: 'NO_GOAL',
} as const;
export type OutcomeGoalTypeEnum = ValueOf<typeof OutcomeGoalTypeEnum>;

export const OutcomeGoalMetricsEnum = {
  WEIGHT: 'WEIGHT',
  BODYFAT: 'BODY_FAT',
  MUSCLEMASS: 'MUSCLE_MASS',
  FFMI: 'FFMI',
  ACTIVITYSCORE: 'ACTIVITY_SCORE',
  RESTINGHEARTRATE: 'RESTING_HEART_RATE',
} as const;

export const EquipmentEnum = {
  DUMBBELLS: 'DUMBBELLS',
  RESISTANCEBAND: 'RESISTANCE_BAND',
  STRAPS: 'STRAPS',
  NOEQUIPMENT: 'NO_EQUIPMENT',
  KETTLEBELLS: 'KETTLEBELLS',
} as const;

export const FitnessLevelEnum = {
  BEGINNER: 'BEGINNER',
  BETWEENBEGINNERANDINTERMEDIATE: 'BETWEEN_BEGINNER_AND_INTERMEDIATE',
  INTERMEDIATE: 'INTERMEDIATE',
  BETWEENINTERMEDIATEANDEXPERT: 'BETWEEN_INTERMEDIATE_AND_EXPERT',
  EXPERT: 'EXPERT',
} as const;
