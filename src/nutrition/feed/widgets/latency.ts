import { nutritionDomainMetricsRecorder } from '#nutrition/base';

const { startLatencyTimer, stopTimerAndRecordForegroundOnlyLatency } =
  nutritionDomainMetricsRecorder;

const COMPONENT = 'NutritionDomainFeedCarouselComponent';

export const startCarouselTimer = () => startLatencyTimer(COMPONENT);
export const stopCarouselTimer = () => void stopTimerAndRecordForegroundOnlyLatency(COMPONENT);

/** Measures how long a step takes. Only those that end in the foreground count. */
export async function timed<Result>(step: string, run: () => Promise<Result>): Promise<Result> {
  const name = `NutritionDomainFeedCarousel${step}`;
  startLatencyTimer(name);
  try {
    return await run();
  } finally {
    stopTimerAndRecordForegroundOnlyLatency(name);
  }
}
