import { monotonicNow } from '#platform/utilities';

import { recordDuration } from './record';

/** Measures the time from `start` to `stop`. */
export class MetricsTimer {
  private readonly source: string;
  private readonly name: string;
  private startedAt: number | undefined;

  constructor(source: string, name: string) {
    this.source = source;
    this.name = name;
  }

  get isRunning(): boolean {
    return this.startedAt !== undefined;
  }

  start(): void {
    this.startedAt = monotonicNow();
  }

  /**
   * Stops the timer. Throws if it isn't running, so that callers can count a stop that came too
   * early.
   */
  stop(): void {
    if (this.startedAt === undefined) throw new Error(`The timer ${this.source} isn't running.`);

    recordDuration(this.source, monotonicNow() - this.startedAt, this.name);
    this.startedAt = undefined;
  }
}

/** Creates a timer that ignores a stop without a start. */
export function createTimer(source: string, name: string): Pick<MetricsTimer, 'start' | 'stop'> {
  const timer = new MetricsTimer(source, name);
  return {
    start: () => timer.start(),
    stop() {
      if (timer.isRunning) timer.stop();
    },
  };
}
