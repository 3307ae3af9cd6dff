/** After this time, the start continues even if the application never becomes idle. */
const LONGEST_WAIT_FOR_REST_MS = 500;

/** Waits for the next moment at which nothing has to be drawn. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    // Some browsers don't have `requestIdleCallback`.
    if (typeof requestIdleCallback !== 'function') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT_FOR_REST_MS });
  });
}
