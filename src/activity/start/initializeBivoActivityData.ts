import {
  ActivitySummaryDataSilo,
  ActivityWorkoutDataSilo,
  available,
  type ActivitySummaryBiometric,
  type ActivitySummarySchema,
  type ActivitySummarySchemaWeek,
  type ActivityWorkoutSession,
  type Amount,
  type QuantityFeature,
} from '#activity/data';
import {
  BivoData,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  type BivoSource,
  type FeatureStatusValue,
} from '#biometrics/data';
import type { DataListener, DataSilo } from '#platform/silo';

interface SharedSummary {
  biometrics: Record<ActivitySummaryBiometric, FeatureStatusValue<Amount>>;
  /** The intensity scores of each day, which only a week has. */
  dailyIntensityScores?: ActivitySummarySchemaWeek['dailyIntensityScores'];
  /** The resting heart rates of each day, which only a week has. */
  dailyRestingHeartRates?: ActivitySummarySchemaWeek['graphDataPoints']['RestingHeartRate'];
}

declare module '#biometrics/data' {
  interface BivoPayloads {
    activitySummary: SharedSummary;
    activityWorkout: ActivityWorkoutSession;
  }
}

function shareFigure(feature: QuantityFeature): FeatureStatusValue<Amount> {
  return feature.featureStatus === 'Available'
    ? available(feature.value?.value)
    : DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
}

function shareSummary(summary: ActivitySummarySchema): SharedSummary {
  const { ActivityScore, Steps, Calories, MaxHeartRate, RestingHeartRate } = summary.biometrics;
  return {
    biometrics: {
      ActivityScore: shareFigure(ActivityScore),
      Steps: shareFigure(Steps),
      Calories: shareFigure(Calories),
      MaxHeartRate: shareFigure(MaxHeartRate),
      RestingHeartRate: shareFigure(RestingHeartRate),
    },
    dailyIntensityScores: summary.type === 'W' ? summary.dailyIntensityScores : undefined,
    dailyRestingHeartRates:
      summary.type === 'W' ? summary.graphDataPoints.RestingHeartRate : undefined,
  };
}

/** Connects a silo to the hub. If a listener asks for data, they are loaded. */
function createSource<Key, Request, Entry, Data>(
  silo: DataSilo<Request, Entry>,
  toRequest: (key: Key) => Request,
  share: (entry: Entry) => Data | null,
): BivoSource<Key, Data> {
  return {
    addListener(key, listener) {
      const request = toRequest(key);
      const forward: DataListener<Entry> = (_, state) =>
        listener({ ...state, data: state.type === 'Success' ? share(state.data) : null });

      silo.addDataListener(request, forward);
      return () => silo.removeDataListener(request, forward);
    },
  };
}

/**
 * Lets other domains follow a period or a workout. Listeners that were added earlier get their data
 * now.
 */
export function initializeBivoActivityData(): void {
  BivoData.activityData.initialize({
    summaryInitialization: createSource(
      ActivitySummaryDataSilo,
      (relativeTime) => ({ relativeTime }),
      ({ data }) => shareSummary(data),
    ),
    workoutInitialization: createSource(
      ActivityWorkoutDataSilo,
      (sessionId) => ({ sessionId }),
      ({ data }) => data?.session ?? null,
    ),
  });
}
