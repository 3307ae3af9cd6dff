/*
 * Starts the whole application on a simulated, paired phone and checks two things: that the sleep
 * slice is in the store once the start is over, and that the landing page can be opened by its
 * name.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

test("the landing page opens, and the domain's slice is there from the start", async () => {
  // The phone is set up before the start, so that the application finds it paired from its first
  // moment.
  simulatedPhone.reset({ paired: true });
  await startApplication();
  // Imported here rather than at the top, so the test itself doesn't load the store before the
  // application has started.
  const { getState } = await import('#core/store');
  expect(getState().sleepDomain?.timeGranularity).toBe('D');

  // The name is a key of `pages` in the manifest. The page's code is loaded on demand, so the next
  // line waits for its test id.
  await openPage('SleepLandingPage');
  expect(await screen.findByTestId('sleep-landing-page')).toBeDefined();
});
