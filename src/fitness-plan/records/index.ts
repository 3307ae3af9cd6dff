// What the phone knows of the plan, and its words. It loads nothing else.

export {
  BenchmarkTypeEnum,
  BenchmarkTypeEnumV2,
  ContentTypeEnum,
  EquipmentEnum,
  FitnessImpactEnum,
  FitnessLevelEnum,
  OutcomeGoalMetricsEnum,
  OutcomeGoalTypeEnum,
  PlanDayTypeEnum,
  PlanDifficultyLevelEnum,
  PlanDurationEnum,
  PlanStatusEnum,
} from './enumerations';
export * from './plan';
