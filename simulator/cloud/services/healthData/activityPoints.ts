// The one rule for activity points.

const MINUTE_MS = 60_000;
const POINTS_PER_MINUTE = { light: 0.05, moderate: 1, intense: 2 };

export type Intensity = keyof typeof POINTS_PER_MINUTE;

export function pointsFor(intensity: Intensity, milliseconds: number): number {
  return Math.round((milliseconds / MINUTE_MS) * POINTS_PER_MINUTE[intensity]);
}
