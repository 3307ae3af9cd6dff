import { waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import {
  simulatedCloud,
  simulatedHealthData,
  simulatedHealthSessions,
  simulatedPrograms,
} from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

import { MAYA } from './programs.fixtures';

const { notifications } = simulatedPhone;
const healthSessions = simulatedCloud.service('healthSessions');

test('what another domain’s content completes without a network is sent with the next start', async () => {
  simulatedPhone.reset({ onboarded: true });
  healthSessions.breakOff();
  await startApplication();
  const { WorkoutClient } = await import('#programs');
  const { HealthSessionClient } = await import('#programs/health-sessions');
  await waitFor(async () =>
    expect(
      await WorkoutClient.getActivitySessionDetailComponents('workout-disco-beginner'),
    ).toMatchObject({ contentImage: expect.stringMatching(/^http/) }),
  );

  await HealthSessionClient.createHealthSessionInstance('SINGLE', {
    contentId: 'sleep-shore',
    contentVersion: '3',
    contentType: 'SLEEP_SINGLE',
    userTimeZone: 'Europe/Berlin',
    startDateTime: '2025-06-13T12:00:00.000Z',
  });
  expect(simulatedHealthSessions.healthSessionsOf(MAYA)).toEqual([]);

  healthSessions.recover();
  await restartApplication();
  await waitFor(() => expect(simulatedHealthSessions.healthSessionsOf(MAYA)).toHaveLength(1));
  const { fetchHealthSessionInstances } = await import('#programs');
  expect(await fetchHealthSessionInstances(['sleep-shore', 'sleep-rain'])).toMatchObject([
    { contentId: 'sleep-shore', startTime: expect.stringContaining('2025-06-13T14:00') },
  ]);
});

test('who becomes current during onboarding gets no reminder of the last person’s program', async () => {
  simulatedPhone.reset({ onboardingAt: 'device-selection' });
  notifications.setStatus('Authorized');
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await startApplication();
  const [{ createPlannedNotices }, { Authentication }] = await Promise.all([
    import('#platform/notifications'),
    import('#platform/authentication'),
  ]);
  const dueTime = Date.now() + 86_400_000;
  const notice = { title: 'Three strong days', body: 'Maya, it is time.', dueTime };
  await createPlannedNotices('programs.reminders').replace(() => [notice]);
  expect(notifications.pending()).toHaveLength(1);

  await Authentication.setCurrentPersonId('person-theo');
  await waitFor(() => expect(notifications.pending()).toEqual([]));
});

const startTime = '2025-06-13T05:00:00Z';
const endTime = '2025-06-13T05:40:00Z';

test.each([
  [
    'is entered by hand',
    async () => {
      simulatedHealthData.putSession(MAYA, {
        id: 'walk',
        startTime,
        endTime,
        sessionSubtype: 'Walking',
        localTimeOffset: 2,
        dataSource: { type: 'Rivuze', identifier: '' },
        creationType: 'Manual',
      });
      const { updateLabsForManualSession } = await import('#programs');
      updateLabsForManualSession(DateTime.fromISO(startTime), 'ACTIVITY', 'ADD');
    },
  ],
  [
    'the phone announces',
    async () => simulatedPhone.activityChannels.announceWorkout({ startTime, endTime }),
  ],
])('a walk that %s counts for the program that waits for it', async (_, walk) => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-13' });
  simulatedPrograms.start(MAYA, 'program-move-every-day');
  await startApplication();
  const { getLabDomain } = await import('#programs/base');
  const today = () =>
    getLabDomain().activeUserExperimentWrappers?.[0]?.adherence?.segments[0]?.days[0]?.outcome;
  await waitFor(() => {
    expect(today()).toMatchObject({ outcomeState: 'NO_DATA' });
    expect(getLabDomain().activeProgramContentIdsToProgramComponents).not.toEqual({});
  });

  await walk();
  await waitFor(() => expect(today()).toMatchObject({ outcomeState: 'ADHERED' }));
});
