const NAME = 'The simulated phone';

/** Every page of this address in one browser hears of it, except the one that asks. */
const otherPages = new BroadcastChannel(NAME);
// Only a page that is gone writes nothing more. Loaded again, it waits behind the one that asked.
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
