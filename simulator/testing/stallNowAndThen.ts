import { vi } from 'vitest';

/** Most stalls are much shorter. */
const LONGEST_MS = 150;
/** Of the timers, and of the looks at the time: React takes one after each step of its work. */
const SHARE = { atTimer: 0.08, withinCode: 0.0015 };
const TIMER_MS = 4;

/**
 * A busy machine takes the processor away at any moment, also between a draw and its effects. With this
 * it happens all the time, to each worker at other moments. Answers how to end this.
 */
export function stallNowAndThen(): () => void {
  const { performance, setTimeout } = globalThis;
  const now = performance.now.bind(performance);
  const never = new Int32Array(new SharedArrayBuffer(4));
  let isOver = false;

  function stall(share: number) {
    // A test that moves the clock itself takes many more turns.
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
