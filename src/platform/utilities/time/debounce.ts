import { isYoungerThan } from './isYoungerThan';

export const DEFAULT_DEBOUNCE_DURATION = 500;

/** Called for every call: with true if it was dropped, with false if it was made. */
type DebounceReport = (wasDebounced: boolean) => void;

interface DebounceOptions<Args extends unknown[]> {
  function: (...args: Args) => unknown;
  durationMs?: number;
  wasDebouncedCallback?: DebounceReport;
  /** Which call of a series is made: the first, immediately, or the last, after a pause. */
  type?: 'leading' | 'trailing';
}

/** Creates a function that tells whether a call may pass. In each window, one may. */
function createGate(durationMs: number, report?: DebounceReport): () => boolean {
  let passedAt = -Infinity;
  return () => {
    const isSwallowed = isYoungerThan(passedAt, durationMs);
    if (!isSwallowed) passedAt = Date.now();
    report?.(isSwallowed);
    return !isSwallowed;
  };
}

export function debounceWrapper<Args extends unknown[]>({
  function: run,
  durationMs = DEFAULT_DEBOUNCE_DURATION,
  wasDebouncedCallback: report,
  type = 'leading',
}: DebounceOptions<Args>): (...args: Args) => void {
  if (type === 'leading') {
    const mayPass = createGate(durationMs, report);
    return (...args) => {
      if (mayPass()) run(...args);
    };
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args) => {
    if (timer !== undefined) report?.(true);
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      report?.(false);
      run(...args);
    }, durationMs);
  };
}

/**
 * Debounces a function if there is a duration: only the first call of a series is made. Without
 * one, the function stays the same.
 */
export function debounceIfSet<Args extends unknown[]>(
  run: (...args: Args) => void,
  durationMs?: number | null,
): (...args: Args) => void {
  return durationMs ? debounceWrapper({ function: run, durationMs }) : run;
}

/** Makes only the first call of a series. A dropped one resolves with undefined. */
export function debounce<Args extends unknown[], Result>(
  operation: (...args: Args) => Result | Promise<Result>,
  durationMs = DEFAULT_DEBOUNCE_DURATION,
  report?: DebounceReport,
): (...args: Args) => Promise<Result | undefined> {
  const mayPass = createGate(durationMs, report);
  return async (...args) => (mayPass() ? operation(...args) : undefined);
}
