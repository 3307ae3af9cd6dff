import { ONE_SECOND_MS, TimeoutError, withTimeLimit } from '#platform/utilities';

/** For a whole call: somebody waits in front of a switch. */
export const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

/** At the limit the call fails, and its request is aborted. */
export function giveUpAfter<Result>(
  limitMs: number,
  call: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const aborter = new AbortController();
  return withTimeLimit(call(aborter.signal), limitMs, () => {
    aborter.abort();
    return new TimeoutError(`There was no answer for ${limitMs} ms.`);
  });
}
