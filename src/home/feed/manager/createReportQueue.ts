import { afterFirstFigures } from '#core/lifecycle';

const SLICE = { size: 20, pauseMs: 20 };

/**
 * Runs what counts and logs one card. Each is a handful of calls to the phone, which would hold the
 * first cards back: so they wait for home's first figures, and then run a few at a time. Once
 * `isWanted` says no, as after a change of person, those that wait are dropped.
 */
export function createReportQueue(isWanted: () => boolean): (report: () => void) => void {
  const waiting: (() => void)[] = [];

  function runSlice(): void {
    if (!isWanted()) waiting.length = 0;
    const slice = waiting.splice(0, SLICE.size);
    if (waiting.length > 0) setTimeout(runSlice, SLICE.pauseMs);
    for (const report of slice) report();
  }

  return (report) => {
    if (waiting.length === 0) void afterFirstFigures().then(runSlice);
    waiting.push(report);
  };
}
