interface Wait {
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

  return {
    /** Replaces the one before. Answers a function that tells whether this one still stands. */
    set(limitMs: number, onExpired: () => void): () => boolean {
      clear();
      const wait = { dueAt: Date.now() + limitMs, timer: setTimeout(expire, limitMs), onExpired };
      current = wait;
      return () => current === wait;
    },
    clear,
    expireIfDue: (): void => {
      if (current && Date.now() >= current.dueAt) expire();
    },
  };
}
