// What a band makes of a few minutes. The service's history says the same of them.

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

/** Of the whole epoch, so that a day's add up. A band counts quarters. */
export function caloriesOf(epoch: Epoch): number {
  return (
    Math.round((minutesOf(epoch) * CALORIES.perMinute + epoch.steps * CALORIES.perStep) * 4) / 4
  );
}
