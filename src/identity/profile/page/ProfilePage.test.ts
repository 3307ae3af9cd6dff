import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { network } = simulatedPhone;

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole('button', { name }));
const expectGone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());
const typeName = async (value: string) =>
  fireEvent.change(await screen.findByTestId('nameInputField-input'), { target: { value } });
const pickBirthday = async (value: string) =>
  fireEvent.change(await screen.findByLabelText('Birth date'), { target: { value } });

async function open() {
  await startOnEmptyHome();
  await openPage('ProfilePage');
  await screen.findByText('136 lb');
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('a blank name cannot be saved, and a dismissed edit is forgotten', async () => {
  await open();
  await press(/^Name/);
  await typeName('  ');
  await screen.findByText('Enter a name.');
  expect(screen.getByTestId('updateProfileModalSaveButton').getAttribute('aria-disabled')).toBe(
    'true',
  );

  await typeName('Mia');
  await press('Close');
  await press(/^Name/);
  await press('Save');
  await expectGone('Save');
  expect(screen.getByTestId('settings_profile_cell_name').textContent).toContain('Maya');
});

test('offline, "Try again" saves the change once there is a network, and drops it if not', async () => {
  await open();
  const saveOffline = async (name: string) => {
    await press(/^Name/);
    await typeName(name);
    await press('Save');
    await screen.findByText("You're offline");
  };
  act(() => network.goOffline());
  await saveOffline('Mia');
  await press('Try again');
  await screen.findByText("You're still offline, so your change wasn't saved.");
  await expectGone("You're offline");

  await saveOffline('May');
  act(() => network.goOnline());
  await press('Try again');
  await screen.findByText('May');
  expect(simulatedPhone.analytics.events('settings_profile_name_updated')).toHaveLength(1);
});

test('a profile that is still on its way is not called missing', async () => {
  const loading = simulatedPhone.steps.stopAfter('QueryProfileInfoForSettings');
  await startOnEmptyHome();
  await openPage('ProfilePage');
  await loading.reached;
  const height = await screen.findByTestId('settings_profile_cell_height');
  expect(height.textContent).not.toContain('--');
  loading.goOn();
  await screen.findByText('136 lb');
});

test('a profile that could not be loaded says so, until a pull brings it', async () => {
  const note = /^We couldn't load your profile/;
  simulatedCloud.service('healthData').refuse(400);
  await startOnEmptyHome();
  await openPage('ProfilePage');
  await screen.findByText(note);
  expect(screen.getByTestId('settings_profile_cell_height').textContent).toContain('--');

  simulatedCloud.service('healthData').recover();
  await press('Refresh');
  await screen.findByText('136 lb');
  expect(screen.queryByText(note)).toBeNull();
});

test('whoever has no profile yet is told of no failure', async () => {
  addPerson('maya', { id: 'person-tom', name: 'Tom', welvixEnrollmentStatus: 'ENROLLED' });
  await startOnEmptyHome();
  const { Persons, userProfileContextValueBehaviorSubject } = await import('#platform/persons');
  await act(() => Persons.setCurrentPersonId('person-tom'));
  await openPage('ProfilePage');
  await act(() => userProfileContextValueBehaviorSubject.getValue().refreshUserProfile());
  expect(screen.queryByText(/^We couldn't load your profile/)).toBeNull();
});

test('the value that a picker offers for a missing item can be saved as it is', async () => {
  simulatedHealthData.setProfile(MAYA, { birthYear: 1990 });
  await open();
  await press(/^Sex/);
  await press('Save');

  await waitFor(() => expect(simulatedHealthData.profileOf(MAYA)?.sex).toBe('Female'));
});

test.each([
  ['android', 'OK'],
  ['ios', 'Save'],
] as const)('on %s a birthday is saved only from the age of 13', async (platform, confirm) => {
  simulatedPhone.platform.set(platform);
  await open();
  const before = simulatedHealthData.profileOf(MAYA);

  await press(/^Birthday/);
  await pickBirthday('2012-06-14');
  await press(confirm);
  await screen.findByText('Check your birthday');
  expect(simulatedHealthData.profileOf(MAYA)).toEqual(before);
  await press('Ok');
  await expectGone('Check your birthday');

  if (platform === 'android') await press(/^Birthday/);
  await pickBirthday('2012-06-13');
  await press(confirm);
  await waitFor(() =>
    expect(screen.getByTestId('settings_profile_cell_birthday').textContent).toContain(
      'June 13, 2012',
    ),
  );
});

test('whoever has no band signs out here, in a store build too', async () => {
  simulatedPhone.build.setType('store');
  await open();
  await press('Sign out');
  await press('Yes, sign out');
  await waitFor(() => expect(simulatedPhone.authentication.signedInAccount()).toBeUndefined());
});

test('whoever has a band leaves by its page, and says here on which wrist it is', async () => {
  simulatedPhone.reset({ paired: true });
  await open();
  expect(screen.queryByTestId('deregister_button')).toBeNull();

  await press(/^Wrist/);
  await userEvent.click(await screen.findByRole('radio', { name: 'Right' }));
  await press('Save');

  await screen.findByRole('button', { name: /^Wrist.*Right/ });
  expect(simulatedHealthData.profileOf(MAYA)?.rosselWrist).toBe('Right');
});
