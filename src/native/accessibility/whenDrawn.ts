/**
 * The time until a new page or window has come to rest. Before that, VoiceOver and TalkBack put their
 * focus elsewhere.
 */
const ARRIVAL_MS = 600;

/**
 * Calls back when the phone shows what React has just drawn. React Native passes a screen reader's
 * focus on at once, but new views only after the running task, so the focus wouldn't find them.
 * Returns a function that cancels the call.
 */
export function whenDrawn(work: () => void): () => void {
  const arrival = setTimeout(work, ARRIVAL_MS);
  return () => clearTimeout(arrival);
}
