const listeners = new Set<(time: string) => void>();

/** Tells when there may be new figures, as an ISO date-time, until the result is called. */
export function registerUIUpdateListener(listener: (time: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function tellUIUpdateListeners(time: string): void {
  for (const listener of listeners) listener(time);
}
