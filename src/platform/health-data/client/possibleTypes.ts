/** The types behind each interface of the schema. The cache needs them to match fragments. */
export const TELVO_POSSIBLE_TYPES = {
  Record: [
    'VbcRecord',
    'ConcreteQuantityRecord',
    'ConcreteQuantitySessionRecord',
    'SessionTimeSeriesRecord',
    'SleepArchitecture',
    'SleepEvent',
    'SleepMovementSummary',
    'AggregateQuantityRecord',
  ],
  Page: ['RecordsPage', 'SessionsPage'],
  TimeSeries: [
    'VbcRecord',
    'ConcreteQuantityRecord',
    'SessionTimeSeriesRecord',
    'SleepArchitectureEpoch',
    'SleepEvent',
    'SleepMovementSummary',
    'AggregateQuantityRecord',
  ],
  QuantityRecord: ['VbcRecord', 'ConcreteQuantityRecord', 'ConcreteQuantitySessionRecord'],
  SessionOriented: [
    'ConcreteQuantitySessionRecord',
    'SessionTimeSeriesRecord',
    'SleepArchitecture',
  ],
  Aggregation: ['AggregateQuantityRecord'],
};
