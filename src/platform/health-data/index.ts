// The client:
export { createTemporaryMeshLineClientForPersonId } from './client/createTemporaryMeshLineClientForPersonId';
export type {
  Answer,
  ErrorPolicy,
  FetchPolicy,
  HealthDataClient,
  MutationOptions,
  QueryOptions,
} from './client/HealthDataClient';
export { meshLineClient } from './client/meshLineClient';
export { EmptyAnswerError, MeshLineError, type GraphQLErrorEntry } from './errors';
export { initializeMeshLineClient } from './initializeMeshLineClient';
export { isGivenUp, isRefusedForGood, isServiceIll } from './isRefusedForGood';
export { getTolvContext, getTolvHeader } from './tolvContext';

// Operations:
export {
  defineMutation,
  defineQuery,
  type DataOf,
  type Mutation,
  type Query,
} from './documents/defineOperation';
export { edgesOf } from './documents/edgesOf';
export { orNull } from './documents/orNull';
export { QueryProfileInfoForSettings } from './documents/QueryProfileInfoForSettings';

// The schema's vocabularies:
export { BodySide, Ethnicity, Gender, Sex } from './enums/profile';
export {
  ActivityClassificationType,
  ActivityIntensityLevel,
  DataSourceType,
  SleepEventState,
  SortOrder,
  Unit,
} from './enums/records';
export { RecordType } from './enums/RecordType';
export { CreationType, GraphPeriod, SessionType, WorkoutsAIMovementsTrend } from './enums/sessions';
export { SessionSubtype } from './enums/SessionSubtype';
export { translateGenderToSex, translateToGraphQlEthnicity } from './enums/translations';
