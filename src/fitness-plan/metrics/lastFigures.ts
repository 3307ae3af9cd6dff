import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';

// The hub's last figures, which the phone remembers. They come from scans, assessments and the
// band.

/** The chart's last points, by the plan's goal and start. */
export const lastPoints = createLastAnswers(
  'fitnessFigures.progress',
  v.array(v.object({ x: v.number(), y: v.number(), id: v.string() })),
  { isHealthData: true },
);

export const lastHeartRate = createLastAnswers(
  'fitnessFigures.heartRate',
  v.object({ value: v.number(), day: v.string() }),
  { isHealthData: true },
);

export async function forgetFigures(): Promise<void> {
  await Promise.all([lastPoints.forget(), lastHeartRate.forget()]);
}
