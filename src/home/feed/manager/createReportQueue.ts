/** More than an everyday feed has to tell. */
const REPORTS_AT_ONCE = 100;
/** Time for the first cards to be drawn. */
const HEAD_START_MS = 2000;
const SLICE = { size: 20, pauseMs: 20 };

/**
 * Runs what counts and logs one card. Each is a handful of calls to the phone, and a thousand of
 * them would hold the first card back: so all but the first wait, and then run a few at a time.
 * Once `isWanted` says no, as after a change of person, those that wait are dropped.
 */
export function createReportQueue(isWanted: () => boolean): (report: () => void) => void {
  const waiting: (() => void)[] = [];
  let count = 0;

  function runSlice(): void {
    if (!isWanted()) waiting.length = 0;
    const slice = waiting.splice(0, SLICE.size);
    if (waiting.length > 0) setTimeout(runSlice, SLICE.pauseMs);
    for (const report of slice) report();
  }

  return (report) => {
    count += 1;
    if (count <= REPORTS_AT_ONCE) return report();

    if (waiting.length === 0) setTimeout(runSlice, HEAD_START_MS);
    waiting.push(report);
  };
}
