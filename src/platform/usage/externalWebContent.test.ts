/*
 * This opens and closes two pages in turn, to show which closings reach a page's own callback and
 * which reach a lasting subscriber.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  openExternalWebContentWithMetrics,
  subscribeBrowserClosedEvent,
} from './externalWebContent';

const { inAppBrowser, metrics } = simulatedPhone;

test("a page's callback hears its own closing, and a subscriber every one", async () => {
  const [onFirstClosed, onSecondClosed, onAnyClosed] = [vi.fn(), vi.fn(), vi.fn()];
  onTestFinished(subscribeBrowserClosedEvent(onAnyClosed));

  for (const [url, onClosed] of [
    ['https://help.simulated.test/first', onFirstClosed],
    ['https://help.simulated.test/second', onSecondClosed],
  ] as const) {
    openExternalWebContentWithMetrics(url, onClosed);
    await expect.poll(inAppBrowser.url).toBe(url);
    expect(onClosed).not.toHaveBeenCalled();
    inAppBrowser.close();
  }

  // A page's listener unsubscribes at the first closing that it hears. Without that, the second
  // closing would call `onFirstClosed` again, and it would have two calls.
  expect(onFirstClosed).toHaveBeenCalledOnce();
  expect(onSecondClosed).toHaveBeenCalledOnce();
  expect(onAnyClosed).toHaveBeenCalledTimes(2);
  expect(metrics.values('ExternalWebContent', 'SuccessRate')).toEqual([1, 1]);
});
