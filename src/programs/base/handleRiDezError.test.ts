/*
 * Checks where a reported failure ends up: in a toast, in the log or in analytics. The tests share
 * one simulated phone and one list of toasts, so both are cleared before each test.
 */
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { handleRiDezError } from './handleRiDezError';
import { getString } from './strings';

const failure = { internalErrorMessage: 'Refused', displayTextKey: 'ridez_render_error' } as const;
const shown = () => toastApi.get().toast.map(({ text, toastID }) => [toastID, text]);

beforeEach(() => {
  simulatedPhone.reset();
  while (shown().length > 0) toastApi.pop();
});

const FAILED = getString('ridez_render_error');

// Being offline changes the text only if the caller asked for it, as the last row shows.
test.each([
  { ask: { showNoInternetToast: true }, isOffline: true, text: /^You're offline/ },
  { ask: { showNoInternetToast: true }, isOffline: false, text: FAILED },
  { ask: {}, isOffline: true, text: FAILED },
])('$ask, offline: $isOffline', async ({ ask, isOffline, text }) => {
  if (isOffline) simulatedPhone.network.goOffline();
  await handleRiDezError({ ...failure, ...ask, toastId: 'answer' });
  expect(shown()).toEqual([['answer', expect.stringMatching(text)]]);
});

test('what the person needn’t know goes into the log and to analytics only', async () => {
  await handleRiDezError({
    internalErrorMessage: 'Refused',
    eventType: 'cancelUserExperimentFailure',
  });

  // Without `displayTextKey` the function returns before any toast.
  expect(shown()).toEqual([]);
  expect(simulatedPhone.log.messages({ tag: 'LabCloudLogs', level: 'error' })).toEqual(['Refused']);
  // Polled because the event is logged without being awaited, so it may arrive after the function
  // has resolved.
  await expect
    .poll(() => simulatedPhone.analytics.events('cancelUserExperimentFailure'))
    .toHaveLength(1);
});
