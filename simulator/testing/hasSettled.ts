/** The real timer, saved before any test fakes it. */
const realSetTimeout = setTimeout;

/**
 * Whether the promise settles without any time passing. Tests use it to prove that one is still
 * waiting.
 */
export function hasSettled(promise: Promise<unknown>): Promise<boolean> {
  const settled = Promise.allSettled([promise]).then(() => true);
  const waited = new Promise<boolean>((resolve) => realSetTimeout(() => resolve(false)));
  return Promise.race([settled, waited]);
}
