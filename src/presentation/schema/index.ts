export { CustomMetadataNames } from './CustomMetadataNames';
export { ZPXDecodeError } from './model/ZPXDeserializer';
export {
  type RecordIdentifier,
  Struct,
  Widget,
  ZPXVersionedObject,
} from './model/ZPXVersionedObject';
export {
  Activity,
  Core,
  Discover,
  Fitness,
  Homepage,
  Insights,
  Interventions,
  Notifications,
  Nutrition,
  OrvelLR,
  PersonalizedFitnessPlans,
  RivuzeCapabilities,
  Sleep,
  Test,
  WidgetNamespaceVersion,
  ZPXDeserializer,
} from './schema';
