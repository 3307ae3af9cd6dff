import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { ONE_DAY_MS } from '#platform/utilities';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { THEO } from './plan.fixtures';

const { notifications } = simulatedPhone;

test('who becomes current during onboarding gets no reminder of the last person’s plan', async () => {
  simulatedPhone.reset({ onboardingAt: 'device-selection' });
  notifications.setStatus('Authorized');
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await startApplication();
  const [{ createPlannedNotices }, { Authentication }, { StorageKey }] = await Promise.all([
    import('#platform/notifications'),
    import('#platform/authentication'),
    import('#fitness-plan/base'),
  ]);
  const notice = { title: 'Maya, it is time', body: 'to move.', dueTime: Date.now() + ONE_DAY_MS };
  await createPlannedNotices(StorageKey.pfpScheduledNotifications).replace(() => [notice]);
  expect(notifications.pending()).toHaveLength(1);

  await Authentication.setCurrentPersonId(THEO);
  await waitFor(() => expect(notifications.pending()).toEqual([]));
});
