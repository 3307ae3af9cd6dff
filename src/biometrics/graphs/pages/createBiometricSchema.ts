import type { GraphDescription, SourcePoint } from '#biometrics/graph-data';
import type { TimeWindow } from '#platform/relative-time';

export interface BiometricGraphSection<Schema, Point = SourcePoint> {
  graphProps: GraphDescription<Schema, Point>;
  /** The same graph with the window's day picked out. */
  timeWindowGraphProps?: (timeWindow: TimeWindow) => GraphDescription<Schema, Point>;
}

/** Only types the description of one figure over one kind of period. `Own` is what a domain adds. */
export function createBiometricSchema<Schema, Point = SourcePoint, Own = unknown>(
  description: BiometricGraphSection<Schema, Point> & Own,
): BiometricGraphSection<Schema, Point> & Own {
  return description;
}
