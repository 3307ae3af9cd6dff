interface Wait {
  limitMs: number;
  dueAt: number;
  timer: ReturnType<typeof setTimeout>;
  onExpired: () => void;
}

/** A single time limit, which is checked with a timer and with the clock. */
export function createDeadline() {
  let current: Wait | undefined;

  function clear() {
    clearTimeout(current?.timer);
    current = undefined;
  }

  function expire() {
    const expired = current;
    clear();
    expired?.onExpired();
  }

  const start = (limitMs: number) => ({
    dueAt: Date.now() + limitMs,
    timer: setTimeout(expire, limitMs),
  });

  return {
    /**
     * Sets a limit, which replaces the one before. Returns a function that tells whether it's still
     * the present one.
     */
    set(limitMs: number, onExpired: () => void): () => boolean {
      clear();
      const wait = { limitMs, onExpired, ...start(limitMs) };
      current = wait;
      return () => current === wait;
    },
    clear,
    /**
     * Call it after timers may have stopped, as in the background. The limit has expired, or starts
     * again.
     */
    resume(): void {
      if (!current) return;
      if (Date.now() >= current.dueAt) return expire();

      clearTimeout(current.timer);
      Object.assign(current, start(current.limitMs));
    },
  };
}
