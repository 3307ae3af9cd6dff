interface Wait {
  limitMs: number;
  dueAt: number;
  timer: ReturnType<typeof setTimeout>;
  onExpired: () => void;
}

/** One time limit, kept both by a timer and by the clock. */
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
    /** Replaces the one before. Answers a function that tells whether this one still stands. */
    set(limitMs: number, onExpired: () => void): () => boolean {
      clear();
      const wait = { limitMs, onExpired, ...start(limitMs) };
      current = wait;
      return () => current === wait;
    },
    clear,
    /** After a time in which all may have stood still: it has expired, or begins anew. */
    resume(): void {
      if (!current) return;
      if (Date.now() >= current.dueAt) return expire();

      clearTimeout(current.timer);
      Object.assign(current, start(current.limitMs));
    },
  };
}
