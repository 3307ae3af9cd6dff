const NAME = 'The simulated phone';

/** Reaches every other page of this address in the browser. */
const otherPages = new BroadcastChannel(NAME);
// The other page reloads, because only a page that is gone writes nothing more. It then waits for
// the one that asked.
otherPages.addEventListener('message', () => location.reload());

/**
 * The phone's memory is the browser's storage, which two pages would spoil for each other. So only one
 * holds the phone, until it is closed, and the next waits here.
 */
export function holdPhone(): Promise<void> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(NAME, () => {
        resolve();
        return new Promise(() => {});
      })
      .catch(reject);
  });
}

export const takePhoneFromOtherPages = (): void => otherPages.postMessage('Let go');
