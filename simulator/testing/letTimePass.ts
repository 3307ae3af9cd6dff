import { act } from '@testing-library/react';
import { vi } from 'vitest';

const STEP_MS = 1000;

/** With fake timers, second by second, so that what the application loads meanwhile is drawn. */
export async function letTimePass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS) {
    await act(() => vi.advanceTimersByTimeAsync(Math.min(left, STEP_MS)));
    await act(() => vi.dynamicImportSettled());
  }
}
