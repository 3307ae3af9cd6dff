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

test.each([
  { ask: { showNoInternetToast: true }, isOffline: true, key: 'ridez_no_internet_try_again' },
  { ask: { showNoInternetToast: true }, isOffline: false, key: 'ridez_render_error' },
  { ask: {}, isOffline: true, key: 'ridez_render_error' },
] as const)('$ask, offline: $isOffline', async ({ ask, isOffline, key }) => {
  if (isOffline) simulatedPhone.network.goOffline();
  await handleRiDezError({ ...failure, ...ask, toastId: 'answer' });
  expect(shown()).toEqual([['answer', getString(key)]]);
});

test('what the person needn’t know goes into the log and to analytics only', async () => {
  await handleRiDezError({
    internalErrorMessage: 'Refused',
    eventType: 'cancelUserExperimentFailure',
  });

  expect(shown()).toEqual([]);
  expect(simulatedPhone.log.messages({ tag: 'LabCloudLogs', level: 'error' })).toEqual(['Refused']);
  await expect
    .poll(() => simulatedPhone.analytics.events('cancelUserExperimentFailure'))
    .toHaveLength(1);
});
