import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { HealthSessionClient, setHealthSessionClient } from './HealthSessionClient';

const request = {
  contentId: 'rain',
  contentVersion: '1',
  contentType: 'SLEEP_SINGLE',
  userTimeZone: 'Europe/Berlin',
  startDateTime: '2025-06-13T13:00:00Z',
} as const;

test('forwards to the client once it is set, and logs what could not be recorded', async () => {
  const record = () => HealthSessionClient.createHealthSessionInstance('SINGLE', request);
  const createHealthSessionInstance = vi
    .fn()
    .mockResolvedValueOnce({})
    .mockRejectedValueOnce(new Error('Refused'));

  await record();
  setHealthSessionClient({ createHealthSessionInstance });
  await record();
  await record();

  expect(createHealthSessionInstance).toHaveBeenCalledWith('SINGLE', request);
  expect(simulatedPhone.log.messages({ tag: 'HealthSessionClient' })).toEqual([
    expect.stringContaining('No health session client is set.'),
    expect.stringContaining('Refused'),
  ]);
});
