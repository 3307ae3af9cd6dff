// The one rule for activity points.

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const POINTS_PER_MINUTE = { light: 0.05, moderate: 1, intense: 2 };
const STEPS_PER_POINT = 250;
const SITTING = { freeHours: 8, hoursPerPoint: 2 };

export type Intensity = keyof typeof POINTS_PER_MINUTE;

export function pointsFor(intensity: Intensity, milliseconds: number): number {
  return Math.round((milliseconds / MINUTE_MS) * POINTS_PER_MINUTE[intensity]);
}

/** Outside workouts, light activity earns by its steps and not by its minutes. */
export function pointsForSteps(steps: number): number {
  return Math.floor(steps / STEPS_PER_POINT);
}

/** The points that sitting costs on one day: 0 or less. */
export function pointsForSitting(milliseconds: number): number {
  const hoursTooMany = milliseconds / HOUR_MS - SITTING.freeHours;
  return Math.min(0, -Math.floor(hoursTooMany / SITTING.hoursPerPoint)) + 0;
}
