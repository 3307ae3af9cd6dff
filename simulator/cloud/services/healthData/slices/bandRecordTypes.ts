/**
 * Holds the GraphQL schema for what a band writes: seven mutations, their inputs and the stored
 * records they answer. The blocks of fields are pasted into the types, and all but this one also
 * into an input, so that what is sent and what is read back keep the same names. This block serves
 * the answers alone, since an input nests its times in `TimeSeriesInput` and has no id. The
 * resolvers flatten that nesting before they store a record.
 */
const RECORD = `
  id: ID!
  type: RecordType!
  startTime: String!
  endTime: String!
  localTimeOffset: Float!
`;

/**
 * Pasted into an output type and an input, so its fields have to stay scalars or enums: GraphQL
 * takes no object type in an input. The same holds for the three blocks below.
 */
const MOVEMENT = `
  mean: Float!
  standardDeviation: Float!
  aggregate: Float!
  total: Float!
  windowSizeSeconds: Int!
`;

/**
 * As input these fields sit one level down, in `sleepBiometricEventRecord`. In the stored record
 * they stand beside the times.
 */
const SLEEP_STATE = `
  intendToSleep: Boolean!
  sleepPercent: Float!
  shouldBeProcessedForSleep: Boolean!
  intendToSleepLastChange: String!
`;

/**
 * GraphQL checks both states against the enum, which is why the resolver's own schema can accept
 * any string for them.
 */
const TRANSITION = `
  newState: SleepEventState!
  previousState: SleepEventState!
`;

/**
 * The user's last interaction is the one field here that a sync may omit.
 */
const SYNC = `
  lastUserInteractionTime: String
  workflowInvocationTime: String!
  totalSyncSize: Int!
  sequenceNumber: Int!
`;

/**
 * Other slices build on this text too: `QuantityInput` is declared here and also used by the
 * inputs for body scans, and the extension of `DataSourceInput` reaches every input with a source.
 * The id in `WrittenDataPoints` may be null, because a call with empty lists stores no record that
 * could give one.
 */
export const bandRecordTypes = /* GraphQL */ `
  extend type Mutation {
    putQuantityDataPoints(input: PutQuantityDataPointsInput!): WrittenDataPoints!
    batchPutSleepMovementSummary(input: BatchPutSleepMovementSummaryInput!): WrittenRecords!
    batchPutSleepBiometricEvents(input: BatchPutSleepBiometricEventInput!): WrittenRecords!
    batchPutSleepEvents(input: BatchPutSleepEventInput!): WrittenRecords!
    batchPutActivityIntensityRecords(input: BatchPutActivityIntensityRecordsInput!): WrittenRecords!
    batchPutActivityClassificationRecords(
      input: BatchPutActivityClassificationRecordsInput!
    ): WrittenRecords!
    putDeviceSyncEvent(input: PutDeviceSyncEventInput!): WrittenRecords!
  }

  type WrittenDataPoints { id: ID }
  type WrittenRecords { output: [Record!]! }

  type SleepMovementSummary implements Record { ${RECORD} ${MOVEMENT} }
  type SleepBiometricEvent implements Record { ${RECORD} ${SLEEP_STATE} }
  type SleepEvent implements Record { ${RECORD} ${TRANSITION} }
  type DeviceSyncEvent implements Record { ${RECORD} ${SYNC} }

  enum SleepEventState { Asleep Awake Intent NoData StopIntent Unknown }
  enum ActivityIntensityLevel { High Low Medium NoData None Sleep }
  enum ActivityClassificationType { Bicycling Driving Idle NoData Running Walking }

  extend input DataSourceInput { deviceMetadata: DeviceMetadataInput }
  input DeviceMetadataInput { firmwareVersion: String }
  input RecordDataInput { type: RecordType! }
  input QuantityInput { amount: Float!, unit: Unit! }

  input TimeSeriesInput {
    startTime: String!
    endTime: String!
    "Hours ahead of UTC."
    localTimeOffset: Float!
  }

  input PutQuantityDataPointsInput {
    dataSource: DataSourceInput!
    recordQuantityDataPoints: [RecordQuantityDataPointsInput!]!
  }
  input RecordQuantityDataPointsInput {
    type: RecordType!
    unit: Unit!
    localTimeOffset: Float!
    quantityDataPoints: [QuantityDataPointInput!]!
  }
  input QuantityDataPointInput { amount: Float!, startTime: String! }

  input BatchPutSleepMovementSummaryInput {
    dataSource: DataSourceInput!
    sleepMovementSummaries: [SleepMovementSummaryInput!]!
  }
  input SleepMovementSummaryInput { timeSeries: TimeSeriesInput! ${MOVEMENT} }

  input BatchPutSleepBiometricEventInput {
    dataSource: DataSourceInput!
    sleepBiometricEventRecords: [PutSleepBiometricEventInput!]!
  }
  input PutSleepBiometricEventInput {
    dataSource: DataSourceInput!
    timeSeries: TimeSeriesInput!
    recordData: RecordDataInput!
    sleepBiometricEventRecord: SleepBiometricEventRecordInput!
  }
  input SleepBiometricEventRecordInput { ${SLEEP_STATE} }

  input BatchPutSleepEventInput {
    dataSource: DataSourceInput!
    sleepEventRecords: [PutSleepEventInput!]!
  }
  input PutSleepEventInput {
    dataSource: DataSourceInput!
    timeSeries: TimeSeriesInput!
    recordData: RecordDataInput!
    ${TRANSITION}
  }

  input BatchPutActivityIntensityRecordsInput {
    dataSource: DataSourceInput!
    records: [ActivityIntensityRecordInput!]!
  }
  input ActivityIntensityRecordInput {
    timeSeriesData: TimeSeriesInput!
    quantityRecordData: QuantityInput!
    activityIntensityLevel: ActivityIntensityLevel!
  }

  input BatchPutActivityClassificationRecordsInput {
    dataSource: DataSourceInput!
    records: [ActivityClassificationRecordInput!]!
  }
  input ActivityClassificationRecordInput {
    timeSeriesData: TimeSeriesInput!
    quantityRecordData: QuantityInput!
    activityClassificationType: ActivityClassificationType!
  }

  input PutDeviceSyncEventInput {
    dataSource: DataSourceInput!
    timeSeries: TimeSeriesInput!
    recordData: RecordDataInput!
    metadata: DeviceSyncMetadataInput!
    triggerSleepComputeOverride: Boolean!
  }
  input DeviceSyncMetadataInput { ${SYNC} }
`;
