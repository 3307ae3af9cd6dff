import { connectedPhone } from './connectedPhone';

/** However long a service wishes: the others have to bear it, too. */
const LONGEST_WAIT_MS = 60 * 60_000;

/** Epoch milliseconds. */
let retryAfter = 0;

function noteRetryAfter({ ok, headers }: Response): void {
  if (ok) retryAfter = 0;
  const wish = headers.get('Retry-After');
  if (ok || !wish) return;
  const seconds = Number(wish);
  const wishedMs = Number.isNaN(seconds) ? Date.parse(wish) - Date.now() : seconds * 1000;
  const end = Date.now() + Math.min(wishedMs, LONGEST_WAIT_MS);
  // A wish that can't be read is none.
  if (end > retryAfter) retryAfter = end;
}

/**
 * Whether a service has asked to be left in peace until later. Who asks again by itself seldom knows
 * which service has failed, so this holds for all of them, but only until one answers well.
 */
export const isToldToRetryLater = (): boolean => Date.now() < retryAfter;

/** The one way out for requests. It behaves as `fetch` does. */
export async function nativeFetch(url: string, init?: RequestInit): Promise<Response> {
  const response = await connectedPhone.fetch(url, init);
  noteRetryAfter(response);
  return response;
}
