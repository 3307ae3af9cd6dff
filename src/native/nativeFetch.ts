import { connectedPhone } from './connectedPhone';

/** The maximum of time that a service can ask to wait, as the other services have to wait too. */
const LONGEST_WAIT_MS = 60 * 60_000;

/** Until when services have asked to wait, in epoch milliseconds. */
let retryAfter = 0;

function noteRetryAfter({ ok, headers }: Response): void {
  if (ok) retryAfter = 0;
  const wish = headers.get('Retry-After');
  if (ok || !wish) return;
  const seconds = Number(wish);
  const wishedMs = Number.isNaN(seconds) ? Date.parse(wish) - Date.now() : seconds * 1000;
  const end = Date.now() + Math.min(wishedMs, LONGEST_WAIT_MS);
  // An unreadable time is ignored.
  if (end > retryAfter) retryAfter = end;
}

/**
 * Whether a service has asked to be left alone until later. Code that retries automatically seldom
 * knows which service has failed, so this is for all of them, until one of them answers
 * successfully.
 */
export const isToldToRetryLater = (): boolean => Date.now() < retryAfter;

/** Sends a request, like `fetch`. All requests use this function. */
export async function nativeFetch(url: string, init?: RequestInit): Promise<Response> {
  const response = await connectedPhone.fetch(url, init);
  noteRetryAfter(response);
  return response;
}
