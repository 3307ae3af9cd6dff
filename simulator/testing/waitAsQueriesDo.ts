import { getConfig } from '@testing-library/react';
import { vi } from 'vitest';

/** Before a test takes the timers over. */
const { setTimeout } = globalThis;

/** React draws a change in the turn after it. */
const untilDrawn = () => new Promise<void>((resolve) => void setTimeout(resolve, 0));

/**
 * Vitest's own second is over soon on a busy machine, and its wait may end between a change and its draw.
 * Answers how to end this.
 */
export function waitAsQueriesDo(): () => void {
  const { waitFor, waitUntil } = vi;
  const giveTime = (options?: Parameters<typeof waitFor>[1]) =>
    typeof options === 'number' ? options : { timeout: getConfig().asyncUtilTimeout, ...options };

  async function finish<Result>(wait: Promise<Result>): Promise<Result> {
    const result = await wait;
    await untilDrawn();
    return result;
  }

  vi.waitFor = (check, options) => finish(waitFor(check, giveTime(options)));
  vi.waitUntil = (check, options) => finish(waitUntil(check, giveTime(options)));
  return () => void Object.assign(vi, { waitFor, waitUntil });
}
