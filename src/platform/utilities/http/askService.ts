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

/** How often a request is sent at most. */
export const MOST_ATTEMPTS = 3;

const MOST_REPEATS = 10;
const REPEATS_PER_ANSWER = 0.1;

/**
 * The repeats that are left for all services together. Without a limit, many phones would keep an
 * ill service ill.
 */
let repeatsLeft = MOST_REPEATS;

export function earnRepeats(count = MOST_REPEATS): void {
  repeatsLeft = Math.min(repeatsLeft + count, MOST_REPEATS);
}

/** Call it after each success. It gives repeats back, so that only an outage uses them up. */
export const noteSuccess = (attempt: number): void =>
  earnRepeats(attempt > 1 ? 1 : REPEATS_PER_ANSWER);

/**
 * Whether a request may be repeated after this reply, or without one after a broken connection. A yes
 * comes when it's time to send. It uses up a repeat, so call this only for what is then sent.
 */
export async function waitToSendAgain(reply?: Pick<Response, 'status'>): Promise<boolean> {
  if (reply && reply.status < 500) return false;
  if (isToldToRetryLater() || (await isKnownToBeOffline()) || repeatsLeft < 1) return false;
  repeatsLeft -= 1;
  // One failure alone is soon over. Several are a break, as in a lift, and take a second or two.
  const isAlone = repeatsLeft >= MOST_REPEATS - 1;
  await sleep((isAlone ? 300 : 2000) * (1 + Math.random()));
  return true;
}

/**
 * Does what `fetch` does, and repeats a question if `waitToSendAgain` allows it. What changes something
 * for the current person must not go through here, as they may have left by then.
 */
export async function askService(url: string, init?: RequestInit): Promise<Response> {
  for (let attempt = 1; ; attempt += 1) {
    const answer = nativeFetch(url, init);
    const reply = await answer.catch(() => undefined);
    if (reply?.ok) noteSuccess(attempt);
    const isLast = attempt === MOST_ATTEMPTS || init?.signal?.aborted;
    if (isLast || !(await waitToSendAgain(reply))) return answer;
  }
}
