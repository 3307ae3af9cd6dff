import { getConfig } from '@testing-library/react';
import { vi } from 'vitest';

/** The real timer, saved before a test fakes it. */
const { setTimeout } = globalThis;

/** Waits for the next turn, in which React draws a change. */
const untilDrawn = () => new Promise<void>((resolve) => void setTimeout(resolve, 0));

/**
 * Makes `vi.waitFor` wait as long as queries, and until changes are drawn. Its default of one
 * second is over soon on a busy machine. Answers how to end this.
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
