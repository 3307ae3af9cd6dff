export {
  BenchmarkTypeEnumV2,
  BenchmarkTypeEnum,
  ContentTypeEnum,
  OutcomeGoalTypeEnum,
  PlanDifficultyLevelEnum,
  PlanDurationEnum,
  PlanStatusEnum,
} from '#fitness-plan/records';
export { healthRecClientInvoker } from './healthRecClientInvoker';
export {
  HealthRecAPIStage,
  initializeDebugEndpointsConfig,
  PFPConsts,
  setAppEnvByStage,
} from './PFPConsts';
export type { FitnessProgramV2Response, GetLatestPlanMetadataResponse } from './records/plan';
export type { CreatePlanV2Request, EditPlanV2Request } from './records/requests';
