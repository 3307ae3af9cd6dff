/** An application that never comes to rest still finishes its start. */
const LONGEST_WAIT_FOR_REST_MS = 500;

/** The next moment at which nothing is waiting to be drawn. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    // Not every browser has it.
    if (typeof requestIdleCallback !== 'function') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT_FOR_REST_MS });
  });
}
