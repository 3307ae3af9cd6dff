// A navigator takes no action before it has been drawn, and the one that it replaces still
// answers "handled". So while one is on its way, calls wait here and keep their order.

const reasons = new Set<string>();
let waiting: { run: () => void; onDrop?: () => void }[] = [];

export function holdCalls(reason: string): void {
  reasons.add(reason);
}

export function releaseCalls(reason: string): void {
  reasons.delete(reason);
  // A call may hold the rest back again.
  while (reasons.size === 0 && waiting.length > 0) waiting.shift()?.run();
}

/** What was meant for a tree that is gone must not happen in the next. */
export function dropHeldCalls(): void {
  const dropped = waiting;
  waiting = [];
  reasons.clear();
  for (const { onDrop } of dropped) onDrop?.();
}

/** At once, unless calls are being held. */
export function runWhenSettled(run: () => void, onDrop?: () => void): void {
  if (reasons.size === 0) run();
  else waiting.push({ run, onDrop });
}
