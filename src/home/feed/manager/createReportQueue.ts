import { afterFirstFigures } from '#core/lifecycle';

const SLICE = { size: 20, pauseMs: 20 };

/**
 * Runs functions that each count and log one card. These make several calls to the phone, which
 * would hold up the first cards. So they wait for home's first figures, and then run a few at a
 * time. Once `isWanted` is false, as after a change of person, waiting ones are dropped.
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
