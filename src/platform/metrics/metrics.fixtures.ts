import { vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

/** The metrics that the phone has received, each as "method metric value". */
export function recorded(): string[] {
  return simulatedPhone.metrics
    .list()
    .map(({ methodName, metric, value }) => `${methodName} ${metric} ${value}`);
}

// The time of the fake clock. It mustn't go back between tests, because the application remembers
// when its state changed.
let now = 0;

/** Stops the clock for measurements. Only the returned function moves it forward. */
export function holdClock(): (milliseconds: number) => void {
  now += 1;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  return (milliseconds) => void (now += milliseconds);
}
