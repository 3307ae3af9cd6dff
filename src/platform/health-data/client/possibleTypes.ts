/** The types that the service answers instead of a result that it can't give. */
const REASONS = ['GenericGatedFeature', 'GenericOmittedFeature'];

/**
 * The types for each interface and union of the schema. The cache needs them to match fragments.
 */
export const TELVO_POSSIBLE_TYPES = {
  Record: [
    'VbcRecord',
    'VbcManualWeightEntry',
    'ConcreteQuantityRecord',
    'ConcreteQuantitySessionRecord',
    'SessionTimeSeriesRecord',
    'SleepArchitecture',
    'DeviceSyncEvent',
    'SleepEvent',
    'SleepMovementSummary',
    'AggregateQuantityRecord',
  ],
  VbcHistoryRecord: ['VbcRecord', 'VbcManualWeightEntry'],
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
  WorkoutsAIMovementsV2Feature: ['WorkoutsAIMovementsV2', ...REASONS],
  WorkoutsAIMovementErrorsFeature: ['WorkoutsAIMovementErrors', ...REASONS],
  WorkoutsAIMovementsOverviewFeature: ['WorkoutsAIMovementsOverview', ...REASONS],
  WorkoutsAIMovementsHighlightFeature: ['WorkoutsAIMovementsHighlight', ...REASONS],
  WorkoutsAIMovementsFocusAreaFeature: ['WorkoutsAIMovementsFocusArea', ...REASONS],
};
