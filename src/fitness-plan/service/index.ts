export {
  AssessmentTypeEnum,
  BenchmarkTypeEnum,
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
export { healthRecClientInvoker } from './healthRecClientInvoker';
export {
  HealthRecAPIStage,
  initializeDebugEndpointsConfig,
  PFPConsts,
  setAppEnvByStage,
} from './PFPConsts';
export type { FitnessProgramV2Response, PlanMetadata } from './records/plan';
export type { CreatePlanV2Request, EditPlanV2Request } from './records/requests';
