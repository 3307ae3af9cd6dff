import { act } from '@testing-library/react';
import { vi } from 'vitest';

const STEP_MS = 1000;

/** Moves fake timers forward second by second, so that pages that load meanwhile are drawn. */
export async function letTimePass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS) {
    await act(() => vi.advanceTimersByTimeAsync(Math.min(left, STEP_MS)));
    await act(() => vi.dynamicImportSettled());
  }
}
