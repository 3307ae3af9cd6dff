import { getConfig } from '@testing-library/react';
import { vi } from 'vitest';

/** Vitest's own second is over soon on a busy machine. Answers how to end this. */
export function waitAsLongAsQueries(): () => void {
  const { waitFor, waitUntil } = vi;
  const giveTime = (options?: Parameters<typeof waitFor>[1]) =>
    typeof options === 'number' ? options : { timeout: getConfig().asyncUtilTimeout, ...options };

  vi.waitFor = (check, options) => waitFor(check, giveTime(options));
  vi.waitUntil = (check, options) => waitUntil(check, giveTime(options));
  return () => void Object.assign(vi, { waitFor, waitUntil });
}
