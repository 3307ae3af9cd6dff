// A navigator can't handle actions before it has been drawn, and the one that it replaces still
// reports them as handled. So calls wait here until it's drawn, and keep their order.

const reasons = new Set<string>();
let waiting: { run: () => void; onDrop?: () => void }[] = [];

export function holdCalls(reason: string): void {
  reasons.add(reason);
}

export function releaseCalls(reason: string): void {
  reasons.delete(reason);
  // Each call may stop the next ones again.
  while (reasons.size === 0 && waiting.length > 0) waiting.shift()?.run();
}

/** Drops the waiting calls, as they were meant for a tree that is gone. */
export function dropHeldCalls(): void {
  const dropped = waiting;
  waiting = [];
  reasons.clear();
  for (const { onDrop } of dropped) onDrop?.();
}

/** Runs a call at once, or after the waiting calls. */
export function runWhenSettled(run: () => void, onDrop?: () => void): void {
  if (reasons.size === 0) run();
  else waiting.push({ run, onDrop });
}
