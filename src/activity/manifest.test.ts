import { waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { act } from 'react';
import { expect, test } from 'vitest';

import type { BivoDataState, BivoPayload } from '#biometrics/data';
import { createRelativeTimeDay } from '#platform/relative-time';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { band, storage } = simulatedPhone;

/** Starts the application and follows a day as another domain would, from before activity's start. */
async function follow(date: string) {
  await startApplication();
  const { BivoData } = await import('#biometrics/data');
  let state: BivoDataState<BivoPayload<'activitySummary'>> | undefined;
  const day = createRelativeTimeDay(DateTime.fromISO(date));
  BivoData.activityData.summaryData.addListener(day, (heard) => (state = heard));

  await waitFor(() => expect(state?.type).toBe('Success'));
  return () => state?.data?.biometrics.Steps;
}

test("a band's steps reach those who follow the day", async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory('person-maya');
  band.record({ steps: 500 });
  const steps = await follow('2025-06-13');

  await waitFor(() => expect(steps()).toMatchObject({ value: { unit: 'Count', value: 500 } }));
});

test('after pairing a band, a past day has the rows that it lacked', async () => {
  simulatedPhone.reset({ onboarded: true });
  const steps = await follow('2024-06-12');
  expect(steps()).toEqual({ featureStatus: 'Unavailable' });

  const { setStoredAccessory } = await import('#connectivity/accessory');
  await act(() => setStoredAccessory(band.accessory));
  await waitFor(() => expect(steps()).toEqual({ featureStatus: 'Available', value: null }));
});

test('a night that has changed has today loaded again', async () => {
  simulatedPhone.reset({ onboarded: true });
  const steps = await follow('2025-06-13');
  const { sleepEventsManager } = await import('#biometrics/data');
  const type = 'todaySleepSummaryRefreshed';
  const tell = (isLastModifiedTimeModified: boolean) =>
    act(() =>
      sleepEventsManager.dispatch(type, {
        type,
        lastModifiedTime: null,
        isLastModifiedTimeModified,
      }),
    );

  tell(false);
  expect(steps()).toBeDefined();
  tell(true);
  expect(steps()).toBeUndefined();
});

test.each(['a sign-out', 'a change of person'])(
  '%s leaves nothing to the next one',
  async (event) => {
    const key = 'ACTIVITY_SHOW_FTUE_STORAGE_KEY';
    simulatedPhone.reset({ onboarded: true });
    addPerson('maya', { id: 'person-ada', name: 'Ada', welvixEnrollmentStatus: 'ENROLLED' });
    storage.set(key, '{"shouldShowFtue":false}');
    await follow('2025-06-13');
    expect(storage.get(key)).not.toBeNull();

    const { Authentication } = await import('#platform/authentication');
    await act(() =>
      event === 'a sign-out'
        ? Authentication.logOut()
        : Authentication.setCurrentPersonId('person-ada'),
    );
    await waitFor(() => expect(storage.get(key)).toBeNull());
  },
);
