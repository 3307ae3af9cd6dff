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
