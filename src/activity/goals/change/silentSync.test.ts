import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { letTimePass, openPage, startApplication } from '#simulator/testing';

const { band, metrics } = simulatedPhone;

test('a goal that is changed during a silent sync reaches the band soon', async () => {
  simulatedPhone.reset({ paired: true });
  // After a failed sync, the band soon syncs again silently.
  band.record({ steps: 500 });
  band.refuse('upload');
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await startApplication();
  await openPage('ActivityGoalsSettingsPage');
  await letTimePass(20_000);
  fireEvent.click(await screen.findByRole('button', { name: /^Weekly goal, \d+ points/ }));
  fireEvent.change(await screen.findByTestId('PickerComponent'), { target: { value: '600' } });
  await letTimePass(1000);
  band.recover('upload');
  const before = band.traces().length;
  while (band.traces().length === before) await letTimePass(1000);

  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await letTimePass(30_000);
  expect(metrics.values('uiResyncTotalDuration', 'SuccessRate')).toHaveLength(1);
});
