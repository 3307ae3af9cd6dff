import { vi } from 'vitest';

/** The longest stall. Most are much shorter. */
const LONGEST_MS = 150;
/**
 * How often to stall: at timers, and when code reads the time, which React does after each step of
 * its work.
 */
const SHARE = { atTimer: 0.08, withinCode: 0.0015 };
const TIMER_MS = 4;

/**
 * Stalls tests at random moments, as a busy machine does, for example between a draw and its
 * effects. Each worker has other moments. Answers how to end this.
 */
export function stallNowAndThen(): () => void {
  const { performance, setTimeout } = globalThis;
  const now = performance.now.bind(performance);
  const never = new Int32Array(new SharedArrayBuffer(4));
  let isOver = false;

  function stall(share: number) {
    // Tests that move the clock themselves take many more turns, so they stall less often.
    const chance = vi.isFakeTimers() ? share / 10 : share;
    if (Math.random() < chance) Atomics.wait(never, 0, 0, Math.random() ** 3 * LONGEST_MS);
  }

  function stallAtTimers() {
    if (isOver) return;
    stall(SHARE.atTimer);
    setTimeout(stallAtTimers, TIMER_MS);
  }

  performance.now = () => {
    stall(SHARE.withinCode);
    return now();
  };
  stallAtTimers();
  return () => {
    isOver = true;
    performance.now = now;
  };
}
