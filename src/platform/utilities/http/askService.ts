import { isToldToRetryLater, nativeFetch } from '#native';

import { sleep } from '../async/sleep';
import { isKnownToBeOffline } from '../phone/Network';
import { ONE_SECOND_MS } from '../time/timeConstants';

/**
 * The time that a service has for an answer, in every layer. A question without an answer by then
 * isn't repeated. So callers hear the first answer, and a slow service gets one request instead of
 * three.
 */
export const ANSWER_LIMIT_MS = 30 * ONE_SECOND_MS;

/** The shortest pause before a request is repeated. It may last twice as long. */
export const PAUSE_BEFORE_REPEAT_MS = 300;

const MOST_REPEATS = 3;
const REPEATS_PER_ANSWER = 0.1;

/**
 * The repeats that are left for all services together. Without a limit, many phones would keep an
 * ill service ill.
 */
let repeatsLeft = MOST_REPEATS;

export function earnRepeats(count = MOST_REPEATS): void {
  repeatsLeft = Math.min(repeatsLeft + count, MOST_REPEATS);
}

/**
 * Whether a request may be repeated after this reply, or without one after a broken connection. Each
 * yes uses up a repeat, so call it only right before sending.
 */
export async function maySendAgain(reply?: Pick<Response, 'ok' | 'status'>): Promise<boolean> {
  if (reply?.ok) earnRepeats(REPEATS_PER_ANSWER);
  if (reply && reply.status < 500) return false;
  if (isToldToRetryLater() || (await isKnownToBeOffline()) || repeatsLeft < 1) return false;
  repeatsLeft -= 1;
  return true;
}

/**
 * Does what `fetch` does, and repeats a question once if `maySendAgain` allows it. What changes
 * something for the current person must not go through here, as they may have left by then.
 */
export async function askService(url: string, init?: RequestInit): Promise<Response> {
  const first = nativeFetch(url, init);
  const reply = await first.catch(() => undefined);
  if (init?.signal?.aborted || !(await maySendAgain(reply))) return first;
  await sleep(PAUSE_BEFORE_REPEAT_MS * (1 + Math.random()));
  return nativeFetch(url, init);
}
