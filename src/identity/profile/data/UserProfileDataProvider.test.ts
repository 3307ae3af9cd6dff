import { act, screen, waitFor } from '@testing-library/react';
import { toUint8Array } from 'js-base64';
import protobuf from 'protobufjs/minimal';
import { beforeEach, describe, expect, test } from 'vitest';

import { AccessorySettingHeaderV1, UserProfileV1 } from '#native/band-settings';
import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { seeHome, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const TOM = { id: 'person-tom', name: 'Tom', welvixEnrollmentStatus: 'ENROLLED' } as const;
const { alerts, analytics, appState, band, clock, network, steps } = simulatedPhone;
const { profileOf, putRecords, recordsOf } = simulatedHealthData;
const QUERY = 'QueryProfileInfoForSettings';

async function start() {
  await startOnEmptyHome();
  await seeHome();
  const { Persons, userProfileContextValueBehaviorSubject } = await import('#platform/persons');
  const data = () => userProfileContextValueBehaviorSubject.getValue();
  await act(() => data().refreshUserProfile());

  const update: ReturnType<typeof data>['updateUserProfile'] = (...edit) =>
    act(() => data().updateUserProfile(...edit));
  return { Persons, data, update };
}

const profilesOfBand = () =>
  band.state().receivedSettings.map((record) => {
    const reader = protobuf.Reader.create(toUint8Array(record));
    AccessorySettingHeaderV1.decodeDelimited(reader);
    return UserProfileV1.decodeDelimited(reader);
  });

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

describe('a save', () => {
  test('gives band and service the changed field alone', async () => {
    simulatedPhone.reset({ paired: true });
    const before = profileOf(MAYA);
    const { data, update } = await start();

    await update([{ type: 'height', value: 1.75 }], 'Height');

    expect(profilesOfBand()).toContainEqual({ heightMeters: { value: 1.75 } });
    expect(profileOf(MAYA)).toEqual(before);
    expect(recordsOf(MAYA, 'Height').at(-1)?.amount).toBe(1.75);
    expect(data().userProfile).toEqual({ ...before, height: 1.75, weight: 61.5 });
  });

  test('undoes nothing that was changed on another phone since the last load', async () => {
    const { update } = await start();
    const elsewhere = { sex: 'Female', birthYear: 1990, birthMonth: 5, rosselWrist: 'Right' };
    simulatedHealthData.setProfile(MAYA, elsewhere);
    const now = new Date().toISOString();
    const measuredNow = { amount: 58, startTime: now, endTime: now };
    putRecords(
      MAYA,
      recordsOf(MAYA, 'Weight').map((record) => ({ ...record, ...measuredNow })),
    );

    await update([{ type: 'ethnicity', value: 'Asian' }], 'Ethnicity');

    expect(profileOf(MAYA)).toEqual({ ...elsewhere, ethnicity: 'Asian' });
    expect(recordsOf(MAYA, 'Weight').map(({ amount }) => amount)).toEqual([61.5, 58]);
  });

  test('that the service refuses is told, and reaches nothing later', async () => {
    simulatedPhone.reset({ paired: true });
    const { data, update } = await start();
    steps.refuse('BatchPutQuantityRecords');
    expect(await update([{ type: 'weight', value: 161 }], 'Weight')).toBe(false);
    expect(alerts.current()?.title).toBe("We couldn't update your profile");

    steps.recover('BatchPutQuantityRecords');
    await update([{ type: 'height', value: 1.75 }], 'Height');
    expect(data().userProfile).toMatchObject({ height: 1.75, weight: 61.5 });
    expect(profilesOfBand()).not.toContainEqual({ weightKilograms: { value: 161 } });
  });

  test('builds on the one before, also when both start together', async () => {
    const { data } = await start();
    const before = profileOf(MAYA);

    await act(() =>
      Promise.all([
        data().updateUserProfile([{ type: 'ethnicity', value: 'PacificIslander' }], 'Ethnicity'),
        data().updateUserProfile([{ type: 'birthYear', value: 1971 }], 'Birthdate'),
      ]),
    );

    expect(profileOf(MAYA)).toEqual({ ...before, ethnicity: 'PacificIslander', birthYear: 1971 });
  });

  test('sends nothing while what the service has cannot be read, and builds on it once it can', async () => {
    const before = profileOf(MAYA);
    steps.refuse(QUERY);
    const { update } = await start();

    expect(await update([{ type: 'ethnicity', value: 'PacificIslander' }], 'Ethnicity')).toBe(
      false,
    );
    expect(profileOf(MAYA)).toEqual(before);
    expect(alerts.current()?.title).toBe("We couldn't update your profile");
    expect(analytics.events('settings_profile_ethnicity_update_failure')).toHaveLength(1);

    steps.recover(QUERY);
    expect(await update([{ type: 'ethnicity', value: 'PacificIslander' }], 'Ethnicity')).toBe(true);
    expect(profileOf(MAYA)).toEqual({ ...before, ethnicity: 'PacificIslander' });
  });

  test('shows, though what the service then has cannot be read', async () => {
    const { data, update } = await start();
    const stop = steps.stopAfter('BatchPutQuantityRecords');
    void stop.reached.then(() => {
      steps.refuse(QUERY);
      stop.goOn();
    });
    expect(await update([{ type: 'height', value: 1.75 }], 'Height')).toBe(true);
    expect(data().userProfile.height).toBe(1.75);
  });

  test('that the service took counts while the band is away', async () => {
    simulatedPhone.reset({ paired: true });
    const { data, update } = await start();
    act(() => band.leaveReach());

    await update([{ type: 'height', value: 1.8 }], 'Height');
    expect(alerts.current()).toBeUndefined();
    expect(data().userProfile.height).toBe(1.8);
    await update([{ type: 'ethnicity', value: 'Asian' }], 'Ethnicity');
    expect(recordsOf(MAYA, 'Height').map(({ amount }) => amount)).toEqual([1.68, 1.8]);
  });

  test.each([
    ['Height', { type: 'height', value: 1.8 }, {}],
    [
      'Ethnicity',
      { type: 'ethnicity', value: 'Asian' },
      { ethnicity: 'Asian', sex: 'Female', birthYear: 2005, rosselWrist: 'Left' },
    ],
  ] as const)('of the %s fills the gaps that it has to', async (item, change, filled) => {
    simulatedHealthData.setProfile(MAYA, { birthMonth: 4 });
    const { update } = await start();

    await update([change], item);
    expect(profileOf(MAYA)).toEqual({ birthMonth: 4, ...filled });
  });

  test('of a name renames the person; one that is taken is a toast and no alert', async () => {
    addPerson('maya', TOM);
    const { Persons, update } = await start();

    await update([{ type: 'name', value: ' May ' }], 'Name');
    await update([{ type: 'name', value: 'Tom' }], 'Name');

    await screen.findByText('Someone on this account already has that name.');
    expect(await Persons.getCurrentPersonName()).toBe('May');
    expect((await Persons.getCurrentPerson())?.name).toBe('May');
    expect(analytics.events('settings_profile_name_updated')).toHaveLength(1);
    expect(alerts.current()).toBeUndefined();
  });
});

test('a profile that could not be loaded comes with the network', async () => {
  simulatedCloud.service('healthData').refuse(503);
  const { data } = await start();
  expect(data().userProfile).toEqual({});

  simulatedCloud.service('healthData').recover();
  act(() => network.goOffline());
  act(() => network.goOnline());
  await waitFor(() => expect(data().userProfile.height).toBe(1.68));
});

test('a profile that another phone has changed comes when the person is back', async () => {
  const { data } = await start();
  simulatedHealthData.setProfile(MAYA, { ...profileOf(MAYA), birthYear: 1985 });

  act(() => appState.set('background'));
  clock.jump(ONE_HOUR_MS);
  act(() => appState.set('active'));
  await waitFor(() => expect(data().userProfile.birthYear).toBe(1985));
});

test('a start without a network shows the profile as it was known last', async () => {
  await start();
  network.goOffline();
  const { data } = await start();
  expect(data()).toMatchObject({ hasFailed: true, userProfile: { height: 1.68 } });
});

test("the next person gets their own profile, and nothing of the last one's", async () => {
  const { id } = TOM;
  addPerson('maya', TOM);
  simulatedHealthData.setProfile(id, { sex: 'Male' });
  const { Persons, data } = await start();
  const mayas = data();

  await act(() => Persons.setCurrentPersonId(id));
  await act(() => mayas.updateUserProfile([{ type: 'birthYear', value: 1971 }], 'Birthdate'));
  await waitFor(() => expect(data().userProfile.sex).toBe('Male'));
  expect(profileOf(id)).toEqual({ sex: 'Male' });

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());
  expect(data().userProfile).toEqual({});
});
