// Intensities and calories for a few minutes with a band. The service's history uses the same
// rules.

import { MINUTE } from './calendar';
import type { Epoch } from './epochs';

export type IntensityLevel = 'High' | 'Medium' | 'Low' | 'None' | 'Sleep';

const CALORIES = { perMinute: 1.05, perStep: 0.04 };

const minutesOf = ({ start, end }: Epoch) => (end - start) / MINUTE;

export const isAsleep = (epoch?: Epoch) => epoch?.stage !== undefined && epoch.stage !== 'awake';

export function intensityOf(epoch: Epoch): IntensityLevel {
  const pace = epoch.steps / minutesOf(epoch);
  if (pace >= 130) return 'High';
  if (pace >= 60) return 'Medium';
  if (pace >= 15) return 'Low';
  return isAsleep(epoch) ? 'Sleep' : 'None';
}

/**
 * The calories of the whole epoch, rounded to quarters like a band's, so that a day's epochs add
 * up.
 */
export function caloriesOf(epoch: Epoch): number {
  return (
    Math.round((minutesOf(epoch) * CALORIES.perMinute + epoch.steps * CALORIES.perStep) * 4) / 4
  );
}
