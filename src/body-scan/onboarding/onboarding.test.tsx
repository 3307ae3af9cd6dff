import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const MAYA = 'person-maya';
const {
  analytics,
  appState,
  gates,
  network,
  permissions,
  sounds,
  steps,
  storage,
  systemBack,
  videoPlayer,
} = simulatedPhone;
const { addBodyScans, bodyScansOf, privacySettingsOf, profileOf, putRecords, recordsOf } =
  simulatedHealthData;

/** The phone stands level from the start, so that is what the camera's page says first. */
const CAMERA = 'Keep it here';
const weights = () => recordsOf(MAYA, 'Weight').map(({ amount }) => amount);

function weigh(time: string) {
  const moment = { startTime: time, endTime: time };
  const source = { type: 'Rivuze', identifier: 'Unknown' };
  const quantity = { type: 'Weight', amount: 60, unit: 'Mass_Kilograms' };
  putRecords(MAYA, [
    { __typename: 'ConcreteQuantityRecord', dataSource: source, ...moment, ...quantity },
  ]);
}

async function press(testID: string) {
  await waitFor(() =>
    expect(screen.getByTestId(testID).getAttribute('aria-disabled')).not.toBe('true'),
  );
  await userEvent.click(screen.getByTestId(testID));
}

async function open(params?: object, name = 'TwirlCaptureNavigationWrapper') {
  await startApplication();
  await openPage(name, params);
}

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  simulatedPhone.clock.set('2025-06-13T12:00:00Z');
  permissions.set('camera', 'granted');
});

test('a new person is led to the camera, and what they say goes into their profile', async () => {
  simulatedHealthData.setProfile(MAYA, { ...profileOf(MAYA), ethnicity: null });
  await open(undefined, 'StartupFlowNavigationWrapper');
  await press('watchVideo');
  await waitFor(() => expect(videoPlayer.isOpen()).toBe(true));
  videoPlayer.answer('close');
  await press('takeFirstScan');

  await press('newUserContinue');
  await screen.findByText('Back up your scan photos?');
  fireEvent.click(screen.getByText('Back up'));
  for (const step of [1, 2, 3, 4, 5, 6]) {
    await screen.findByText(`${step} of 6`);
    await press('vbcTutorialNext');
  }
  await screen.findByText('Your ethnicity');
  fireEvent.change(screen.getByTestId('vbcEthnicityPicker'), { target: { value: 'Hispanic' } });
  await press('vbcPickerDone');
  await screen.findByText('Your weight today');
  fireEvent.change(screen.getByTestId('vbcWeightPicker'), { target: { value: '150' } });
  await press('vbcPickerDone');
  await screen.findByText(CAMERA);

  expect(privacySettingsOf(MAYA)?.vbcOptInCloudStorage).toBe(true);
  expect(profileOf(MAYA)?.ethnicity).toBe('Hispanic');
  expect(weights()).toEqual([61.5, expect.closeTo(68, 0)]);
  // The weights must not be in the history, or the person would count as known.
  expect(bodyScansOf(MAYA)).toEqual([]);
});

describe('who has scanned before', () => {
  beforeEach(() => addBodyScans(MAYA, 1));

  test.each([
    ['a day ago', '2025-06-12T12:00:00Z', 'Your weight today'],
    ['a minute later', '2025-06-12T12:01:00Z', CAMERA],
  ])('has a checklist, and is weighed when that was %s', async (_, time, next) => {
    vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2025-06-13T12:00:00Z') });
    weigh(time);
    await open();
    await press('welcomeBackStartScan');
    await screen.findByText(next);
  });

  test('is weighed once a day, also when their weight is the same', async () => {
    await open();
    await press('welcomeBackStartScan');
    await press('vbcPickerDone');
    await screen.findByText(CAMERA);
    act(() => systemBack.press());
    await waitFor(() => expect(screen.queryByText(CAMERA)).toBeNull());
    expect(weights()).toEqual([61.5]);

    await openPage('TwirlCaptureNavigationWrapper');
    await press('welcomeBackStartScan');
    await screen.findByText(CAMERA);
  });

  test.each([
    ['with a refused question', () => steps.refuse('QueryProfileInfoForSettings', 1), CAMERA],
    ['without a network', () => network.goOffline(), 'Your weight today'],
  ])('finds the way open %s, and their weight is the latest', async (_, worsen, next) => {
    weigh('2025-06-13T11:00:00Z');
    await startApplication();
    for (const known of ['profile', 'bodyScanHistory']) {
      await waitFor(() => expect(storage.entries()).toHaveProperty([`personRecord:${known}`]));
    }
    worsen();
    await openPage('TwirlCaptureNavigationWrapper');
    await press('welcomeBackStartScan');
    await screen.findByText(next);
  });

  test('reads the checklist while the profile is on its way, and is weighed by what that says', async () => {
    weigh('2025-06-13T11:00:00Z');
    await startApplication();
    for (const known of ['profile', 'bodyScanHistory']) {
      await waitFor(() => expect(storage.entries()).toHaveProperty([`personRecord:${known}`]));
    }
    const answer = steps.stopBefore('QueryProfileInfoForSettings');
    await openPage('TwirlCaptureNavigationWrapper');
    await press('welcomeBackStartScan');
    await answer.reached;
    expect(screen.queryByText('Your weight today')).toBeNull();
    answer.goOn();
    await screen.findByText(CAMERA);
  });

  test('can see the instructions again, and leaves one page at any step', async () => {
    weigh('2025-06-13T11:00:00Z');
    const onCaptureEnd = vi.fn<(outcome: string) => void>();
    await open({ onCaptureEnd });
    await press('reviewInstructions');
    await screen.findByText('1 of 6');
    act(() => systemBack.press());
    await waitFor(() => expect(screen.queryByText('1 of 6')).toBeNull());
    expect(await screen.findByRole('tab', { name: 'Home', selected: true })).toBeDefined();
    expect(onCaptureEnd.mock.calls).toEqual([['canceled', expect.anything()]]);
  });

  test("is told that the phone's sound is off, until it is on", async () => {
    sounds.setVolume(0);
    await open();
    await screen.findByText(/sound is off/);
    sounds.setVolume(0.5);
    await waitFor(() => expect(screen.queryByText(/sound is off/)).toBeNull());
  });

  test('needs the camera, and can allow it later', async () => {
    weigh('2025-06-13T11:00:00Z');
    permissions.set('camera', 'never_ask_again');
    await open();
    await press('welcomeBackStartScan');
    await press('openSettings');
    act(() => appState.set('background'));
    permissions.set('camera', 'granted');
    act(() => appState.set('active'));
    await screen.findByText(CAMERA);
  });

  test('agrees to the disclaimer once, as an alpha tester', async () => {
    gates.grant({ programs: ['Alpha'] });
    await open();
    await press('acceptDisclaimer');
    await press('cancelButton');
    await waitFor(() => expect(screen.queryByText('Ready to scan?')).toBeNull());
    await openPage('TwirlCaptureNavigationWrapper');
    await screen.findByText('Ready to scan?');
  });
});

test('the next person begins anew, with a profile of their own', async () => {
  addBodyScans(MAYA, 1);
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await open();
  await press('welcomeBackStartScan');
  await screen.findByText('Your weight today');
  const { Persons } = await import('#platform/persons');
  await act(() => Persons.setCurrentPersonId('person-theo'));
  await screen.findByText('Body scan is for adults');
  expect(screen.queryByText('Your weight today')).toBeNull();
});

test.each([
  ['without a birth date', null],
  ['of a child', new Date().getFullYear() - 17],
])('a profile %s can be corrected, and then the way goes on', async (_, birthYear) => {
  const whole = profileOf(MAYA);
  simulatedHealthData.setProfile(MAYA, { ...whole, birthYear });
  await open();
  await screen.findByText('Body scan is for adults');
  fireEvent.click(screen.getByText('Open profile'));
  await screen.findByText('136 lb');
  simulatedHealthData.setProfile(MAYA, whole);
  act(() => systemBack.press());
  await screen.findByText('Get ready');
  expect(screen.queryByText('Body scan is for adults')).toBeNull();
});

describe('the backup', () => {
  const QUESTION = 'Back up your scan photos?';
  const FAILURE = "We couldn't reach your backup setting";

  test('is offered to nobody who has it', async () => {
    simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
    await open();
    await press('newUserContinue');
    await screen.findByText('1 of 6');
    expect(screen.queryByText(QUESTION)).toBeNull();
  });

  test('is not offered while the setting is unknown, and keeps nobody from a scan', async () => {
    simulatedPhone.steps.refuse('GetPrivacySettings');
    await open();
    await screen.findByText(FAILURE);
    await waitFor(() =>
      expect(analytics.events('vbc_cloud_storage_setting_error')).toHaveLength(1),
    );
    fireEvent.click(within(screen.getByRole('dialog')).getByText('Close'));
    await press('newUserContinue');
    await screen.findByText('1 of 6');
  });

  test("that couldn't be turned on is offered again", async () => {
    await open();
    await press('newUserContinue');
    await screen.findByText(QUESTION);
    simulatedCloud.service('healthData').refuse(503);
    fireEvent.click(screen.getByText('Back up'));
    await screen.findByText(FAILURE);
    simulatedCloud.service('healthData').recover();
    expect(privacySettingsOf(MAYA)?.vbcOptInCloudStorage).toBeUndefined();
    await press('newUserContinue');
    await screen.findByText(QUESTION);
  });
});

test('a weight by hand is entered once, though the service refuses the first try', async () => {
  simulatedPhone.experiments.setTreatment('BODY_RIVUZE_512840', 'T1');
  await open();
  await press('vbcEnterWeight');
  await screen.findByText('Your weight today');
  steps.refuse('PutVbcManualWeightEntry');
  await press('vbcPickerDone');
  await screen.findByText('Your ethnicity');
  expect(screen.queryByText('Weight saved')).toBeNull();
  await press('vbcPickerDone');
  await screen.findByText('Weight saved');
  expect(screen.queryByText('Your ethnicity')).toBeNull();
  expect(bodyScansOf(MAYA)).toEqual([]);

  steps.recover('PutVbcManualWeightEntry');
  act(() => network.goOffline());
  act(() => network.goOnline());
  const entry = { bmi: { amount: expect.closeTo(21.8, 1) } };
  await waitFor(() => expect(bodyScansOf(MAYA)).toMatchObject([entry]));
});

test('a weight that is saved while a notice leads away is asked for no more', async () => {
  simulatedPhone.experiments.setTreatment('BODY_RIVUZE_512840', 'T1');
  await open({}, 'VBCResultPageNavigationWrapper');
  await waitFor(() => {
    fireEvent.click(screen.getByRole('button', { name: 'New body scan' }));
    expect(screen.getByTestId('vbcEnterWeight')).toBeDefined();
  });
  await press('vbcEnterWeight');
  const saved = simulatedPhone.steps.stopAfter('PutVbcManualWeightEntry');
  await press('vbcPickerDone');
  act(() => simulatedPhone.links.tap('orvel://main/settings'));
  await waitFor(() => {
    expect(screen.queryByRole('dialog')).toBeNull();
    saved.goOn();
    screen.getByText('Weight saved');
  });
  fireEvent.click(screen.getByRole('tab', { name: 'Home' }));
  await screen.findByRole('heading', { name: 'Measurements' });
  expect(screen.queryByRole('dialog')).toBeNull();
});
