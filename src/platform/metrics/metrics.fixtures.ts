import { vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

/** What the phone got, each as "method metric value". */
export function recorded(): string[] {
  return simulatedPhone.metrics
    .list()
    .map(({ methodName, metric, value }) => `${methodName} ${metric} ${value}`);
}

// The application remembers when its state changed: no test may go back behind the one before.
let now = 0;

/** Stops the clock for measuring. Only the returned function moves it on. */
export function holdClock(): (milliseconds: number) => void {
  now += 1;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  return (milliseconds) => void (now += milliseconds);
}
