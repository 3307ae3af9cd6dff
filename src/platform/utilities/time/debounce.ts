import { isYoungerThan } from './isYoungerThan';

export const DEFAULT_DEBOUNCE_DURATION = 500;

/** Hears of every call: true when it was swallowed, false when it went through. */
type DebounceReport = (wasDebounced: boolean) => void;

interface DebounceOptions<Args extends unknown[]> {
  function: (...args: Args) => unknown;
  durationMs?: number;
  wasDebouncedCallback?: DebounceReport;
  /** Which call of a burst goes through: the first, at once, or the last, when all is quiet. */
  type?: 'leading' | 'trailing';
}

/** Answers whether a call may pass, as one does in each window. */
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

/** With a duration, only the first press of a burst goes through. Without, the function itself. */
export function debounceIfSet<Args extends unknown[]>(
  run: (...args: Args) => void,
  durationMs?: number | null,
): (...args: Args) => void {
  return durationMs ? debounceWrapper({ function: run, durationMs }) : run;
}

/** Lets the first call of a burst through. A swallowed one resolves with nothing. */
export function debounce<Args extends unknown[], Result>(
  operation: (...args: Args) => Result | Promise<Result>,
  durationMs = DEFAULT_DEBOUNCE_DURATION,
  report?: DebounceReport,
): (...args: Args) => Promise<Result | undefined> {
  const mayPass = createGate(durationMs, report);
  return async (...args) => (mayPass() ? operation(...args) : undefined);
}
