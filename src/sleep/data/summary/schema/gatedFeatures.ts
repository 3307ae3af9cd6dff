// What the service can withhold: it then sends a member of another type in the value's place.

import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  type FeatureStatusValue,
} from '#biometrics/data';

import type { AnySummary, ServiceRoomReading } from './queries';
import type { SleepBiometric, SleepDataPoint, TimeInterval } from './SleepSummarySchema';
import { available, throwInDebugBuild, toBiometric, toDataPoints } from './values';

/**
 * The least that a member must have to be told apart: the name of its type.
 */
interface Member {
  __typename: string;
}

/**
 * Settles the cases in which there is no value to read, then hands the member to the transform.
 * Missing and omitted both end as Omit, withheld as Unavailable, so a transform needn't check for
 * them.
 */
function extractGatedFeature<Of extends Member, Value>(
  member: Of | null | undefined,
  transform: (member: Of) => FeatureStatusValue<Value>,
): FeatureStatusValue<Value> {
  if (!member || member.__typename === 'GenericOmittedFeature') {
    return DEFAULT_HAS_OMIT_FEATURE_STATUS;
  }
  if (member.__typename === 'GenericGatedFeature') return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
  return transform(member);
}

/** Reads one type of value. Any other type is left out. */
export function extractGatedFeatureWithTransformer<Of extends Member, Value>(
  member: Of | null | undefined,
  typeName: string,
  transform: (member: Of) => FeatureStatusValue<Value>,
): FeatureStatusValue<Value> {
  // The two generic types are dealt with before this callback runs, so a mismatch here means a
  // type that the caller doesn't know.
  return extractGatedFeature(member, (value) => {
    if (value.__typename === typeName) return transform(value);
    // Throws in a debug build. In a store build it returns, and the value is left out.
    throwInDebugBuild(`Unhandled fragment type: ${value.__typename}`);
    return DEFAULT_HAS_OMIT_FEATURE_STATUS;
  });
}

/**
 * A reading without a quantity is still available, with no data in it.
 */
export function extractGatedFeatureQuantity(
  summary: AnySummary | null,
  field: ServiceRoomReading,
): SleepBiometric {
  return extractGatedFeature(summary?.[field], ({ quantity }) => toBiometric(quantity?.amount));
}

/**
 * Values keep their fractions here, unlike those of extractPoints.
 */
export function extractGatedFeatureDataPoints(
  summary: AnySummary | null,
  field: ServiceRoomReading,
): FeatureStatusValue<SleepDataPoint[]> {
  return extractGatedFeature(summary?.[field], ({ datapoints }) =>
    available(toDataPoints(datapoints)),
  );
}

/**
 * A reading without a graph gives an empty list of intervals, not an omitted feature.
 */
export function extractGatedFeatureGraph(
  summary: AnySummary | null,
  field: ServiceRoomReading,
): FeatureStatusValue<{ intervals: TimeInterval[] }> {
  return extractGatedFeature(summary?.[field], ({ graph }) =>
    available({ intervals: graph?.occurrences ?? [] }),
  );
}
