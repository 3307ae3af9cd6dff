import { nutritionDomainMetricsRecorder } from '#nutrition/base';

const { startLatencyTimer, stopTimerAndRecordForegroundOnlyLatency } =
  nutritionDomainMetricsRecorder;

const COMPONENT = 'NutritionDomainFeedCarouselComponent';

export const startCarouselTimer = () => startLatencyTimer(COMPONENT);
export const stopCarouselTimer = () => void stopTimerAndRecordForegroundOnlyLatency(COMPONENT);

/** Counts only what ends in the foreground. */
export async function timed<Result>(step: string, run: () => Promise<Result>): Promise<Result> {
  const name = `NutritionDomainFeedCarousel${step}`;
  startLatencyTimer(name);
  try {
    return await run();
  } finally {
    stopTimerAndRecordForegroundOnlyLatency(name);
  }
}
