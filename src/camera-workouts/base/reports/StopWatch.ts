import { AiwLogger, perfNow } from '#camera-workouts/vocabulary';

/** Adds up the time between all starts and stops, in milliseconds. */
export interface StopWatch {
  start(): void;
  /** Returns the total, or -1 if the watch wasn't running. */
  stop(): number;
}

const log = AiwLogger.withTag('StopWatch');

export function createStopWatch(name: string): StopWatch {
  let startTime: number | undefined;
  let totalTime = 0;

  return {
    start() {
      if (startTime !== undefined) return;
      startTime = perfNow();
      log.verbose(`Timer started for ${name} at ${startTime}, total time: ${totalTime}`);
    },
    stop() {
      if (startTime === undefined) return -1;
      const now = perfNow();
      const span = now - startTime;
      startTime = undefined;
      totalTime += span;
      log.verbose(`Timer stopped ${name} at ${now} added: ${span}, total: ${totalTime}`);
      return totalTime;
    },
  };
}

/** Creates a stopwatch that is already running. */
export function genStarted(name: string): StopWatch {
  const stopWatch = createStopWatch(name);
  stopWatch.start();
  return stopWatch;
}
