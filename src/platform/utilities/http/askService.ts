import { isToldToRetryLater, nativeFetch } from '#native';

import { sleep } from '../async/sleep';
import { isKnownToBeOffline } from '../phone/Network';
import { ONE_SECOND_MS } from '../time/timeConstants';

/**
 * For an answer, in every layer, and what is slow isn't asked for again. So whoever waits hears the
 * first answer, and a slow service gets one request in place of three.
 */
export const ANSWER_LIMIT_MS = 30 * ONE_SECOND_MS;

/** Before the second request, and up to twice as long. */
export const PAUSE_BEFORE_REPEAT_MS = 300;

const MOST_REPEATS = 3;
const REPEATS_PER_ANSWER = 0.1;

/** For all services together: many phones that ask an ill one again at once keep it ill. */
let repeatsLeft = MOST_REPEATS;

export function earnRepeats(count = MOST_REPEATS): void {
  repeatsLeft = Math.min(repeatsLeft + count, MOST_REPEATS);
}

/**
 * Whether a request may be sent once more after this reply, or after none if the connection broke. A
 * yes counts, so only who then sends it asks.
 */
export async function maySendAgain(reply?: Pick<Response, 'ok' | 'status'>): Promise<boolean> {
  if (reply?.ok) earnRepeats(REPEATS_PER_ANSWER);
  if (reply && reply.status < 500) return false;
  if (isToldToRetryLater() || (await isKnownToBeOffline()) || repeatsLeft < 1) return false;
  repeatsLeft -= 1;
  return true;
}

/**
 * `fetch` for a question, which goes out once more if it has failed in passing. Not for what changes
 * something: by the second time the person may have left.
 */
export async function askService(url: string, init?: RequestInit): Promise<Response> {
  const first = nativeFetch(url, init);
  const reply = await first.catch(() => undefined);
  if (init?.signal?.aborted || !(await maySendAgain(reply))) return first;
  await sleep(PAUSE_BEFORE_REPEAT_MS * (1 + Math.random()));
  return nativeFetch(url, init);
}
