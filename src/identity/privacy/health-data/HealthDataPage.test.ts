import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedCloud, simulatedDataDelivery, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication } from '#simulator/testing';

import {
  answerPinDialog,
  enablePinFeature,
  expectSwitch,
  flip,
  MAYA,
  open,
  press,
} from '../privacy.fixtures';

const { personAuthentication: pool, inbox, network, authentication } = simulatedPhone;

const DELETION = 'StartDataDeletionExecution';
const CODE_PAGE = 'Enter your code';
const DELETION_PAGE = 'Delete your profile and all your data?';
const DOWNLOAD_PAGE = 'Get a copy of your data';
const BACKUP = 'Back up body scans';

const fill = async (name: string | RegExp, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name }), { target: { value } });

async function enterCode() {
  await screen.findByText(CODE_PAGE);
  await fill('Verification code', inbox.latestCode());
  await press('Verify');
}

async function pressOnPage(name: RegExp) {
  await open('HealthDataPage');
  await press(name);
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

describe('deleting everything', () => {
  test.each([
    { standing: 'verified', hasSession: true, hasPinFeature: false, page: CODE_PAGE },
    { standing: 'verified', hasSession: false, hasPinFeature: false, page: CODE_PAGE },
    { standing: 'verified', hasSession: false, hasPinFeature: true, page: CODE_PAGE },
    { standing: 'opted out', hasSession: true, hasPinFeature: true, page: DELETION_PAGE },
    { standing: 'opted out', hasSession: false, hasPinFeature: false, page: DELETION_PAGE },
    { standing: 'never signed up', hasSession: false, hasPinFeature: false, page: DELETION_PAGE },
    { standing: 'locked out', hasSession: false, hasPinFeature: false, page: /Too many/i },
  ] as const)('$standing, session $hasSession, PIN feature $hasPinFeature', async (row) => {
    pool.setStanding(MAYA, row.standing);
    if (!row.hasSession) pool.endSession();
    if (row.hasPinFeature) enablePinFeature();
    await pressOnPage(/Delete everything/i);
    await screen.findByRole('heading', { name: row.page });
  });

  test('an unknown verification type needs the code, and gets one', async () => {
    enablePinFeature();
    pool.changeIdentity(MAYA, { verification: 'PASSKEY' });
    await pressOnPage(/Delete everything/i);
    await enterCode();
    await screen.findByText(DELETION_PAGE);
    expect(inbox.messages()).toHaveLength(1);
    expect(screen.queryByText(CODE_PAGE)).toBeNull();
  });

  test.each([
    { standing: 'PIN', hasSession: true, hasPinFeature: false },
    { standing: 'PIN without a claim', hasSession: false, hasPinFeature: false },
    { standing: 'PIN without a claim', hasSession: false, hasPinFeature: true },
  ] as const)('$standing is asked for: session $hasSession, $hasPinFeature', async (row) => {
    pool.setStanding(MAYA, row.standing);
    if (!row.hasSession) pool.endSession();
    if (row.hasPinFeature) enablePinFeature();
    await pressOnPage(/Delete everything/i);
    await answerPinDialog('wrong');
    await press(/Delete everything/i);
    expect(screen.queryByText(DELETION_PAGE)).toBeNull();
    await answerPinDialog('right');
    await screen.findByText(DELETION_PAGE);
  });

  test('a code alone is not enough for a person who has a PIN', async () => {
    pool.setStanding(MAYA, 'PIN');
    pool.endSession();
    await pressOnPage(/Delete everything/i);
    await enterCode();
    await answerPinDialog('cancel');
    await screen.findByRole('button', { name: /Delete everything/i });
    expect(screen.queryByText(DELETION_PAGE)).toBeNull();
  });

  test("a card that opens the deletion's page gets nobody past the proof", async () => {
    await open('ProfileDeletionPage');
    await press(/Delete everything/i);
    await screen.findByText(CODE_PAGE);
    act(() => simulatedPhone.systemBack.press());
    await screen.findByText(DELETION_PAGE);
    expect(simulatedHealthData.deletionsOf(MAYA)).toEqual([]);

    await press(/Delete everything/i);
    await enterCode();
    await waitFor(() => expect(simulatedHealthData.deletionsOf(MAYA)).toHaveLength(1));
  });

  test('a sign-in that fails lets nobody through', async () => {
    pool.failNext('signIn', 'UNKNOWN_ERROR');
    await pressOnPage(/Delete everything/i);
    await press(/try again/i);
    await screen.findByText(CODE_PAGE);
  });

  test('the signed-out page says that it is done, until somebody signs in', async () => {
    pool.setStanding(MAYA, 'opted out');
    await open('ProfileDeletionPage');
    await press(/Delete everything/i);
    await screen.findByText(/^Your profile and all your health data are deleted/);
    expect(simulatedPhone.storage.get('personRecord:privacySettings')).toBeNull();

    authentication.answerAutomatically({ accountId: 'jonas' });
    await press('Sign in');
    await screen.findByTestId('onboarding');
    const { Authentication } = await import('#platform/authentication');
    await act(() => Authentication.logOut());
    await screen.findByText('Sign in to see your health data.');
  });

  test.each([
    ['offered again', 1, () => press(/^Sign out$/i)],
    ['made up for by the next start', 1, restartApplication],
    ['made up for by a start that fails at first', 2, restartApplication],
  ])('a sign-out that fails afterwards is %s', async (_, failures, tryAgain) => {
    pool.setStanding(MAYA, 'opted out');
    simulatedPhone.steps.refuse('Authentication.logOut', failures);
    await open('ProfileDeletionPage');
    await press(/Delete everything/i);
    await waitFor(() =>
      expect(simulatedPhone.log.messages({ tag: 'VIRNO' }).join()).toMatch(/sign out/),
    );
    // Without a profile, no tab may lead back into the application.
    expect(screen.queryByRole('tab')).toBeNull();
    await tryAgain();
    await waitFor(() => expect(authentication.signedInAccount()).toBeUndefined());
  });
});

describe('a copy of all data', () => {
  test('takes a first claim and its one code', async () => {
    pool.setStanding(MAYA, 'opted out');
    await pressOnPage(/Request a copy/i);
    await fill(/email/i, 'maya@new.example.com');
    fireEvent.click(screen.getByTestId('submit-claim-button'));
    await press(/Yes, send code/i);
    await enterCode();
    await press(/Request my data/i);
    await screen.findByText('We got your request');
    expect(inbox.messages()).toHaveLength(1);
    expect(simulatedDataDelivery.requests()).toHaveLength(1);
  });

  test('takes the PIN of a person who has one', async () => {
    pool.setStanding(MAYA, 'PIN');
    await pressOnPage(/Request a copy/i);
    await press(/Enter PIN/i);
    await answerPinDialog('cancel');
    expect(screen.queryByText(DOWNLOAD_PAGE)).toBeNull();
    await press(/Enter PIN/i);
    await answerPinDialog('right');
    await screen.findByText(DOWNLOAD_PAGE);
  });

  test.each([
    ['UNKNOWN_ERROR', /problem on our end/],
    ['NETWORK_ERROR', /You're offline/i],
    ['USER_NOT_SIGNED_IN', /first confirm that it's you/],
  ] as const)('%s is told in a toast', async (code, toast) => {
    pool.failNext('getClaims', code);
    await pressOnPage(/Request a copy/i);
    await screen.findByText(toast);
  });
});

test("a deletion page doesn't tell of the failure before it", async () => {
  await pressOnPage(/Delete voice tone sessions/);
  simulatedCloud.service('healthData').refuse(500);
  await press(/^Delete$/i);
  await screen.findByText(/couldn't finish deleting/);

  act(() => simulatedPhone.systemBack.press());
  await press(/Delete body scans/);
  await screen.findByText('Delete all body scans?');
  expect(screen.queryByText(/couldn't finish deleting/)).toBeNull();
});

test('nor of one that comes while it is open', async () => {
  await pressOnPage(/Delete voice tone sessions/);
  simulatedCloud.service('healthData').refuse(500);
  const stop = simulatedPhone.steps.stopBefore(DELETION);
  await press(/^Delete$/i);
  await stop.reached;

  act(() => simulatedPhone.systemBack.press());
  await press(/Delete body scans/);
  await screen.findByText('Delete all body scans?');
  stop.goOn();
  await waitFor(() =>
    expect(simulatedPhone.log.messages({ tag: 'VIRNO' }).join()).toMatch(/could not load delete/),
  );
  expect(screen.queryByText(/couldn't finish deleting/)).toBeNull();
});

test('the switches show what was chosen on another phone since the start', async () => {
  await open('HealthDataPage');
  await expectSwitch(BACKUP, false);
  act(() => simulatedPhone.systemBack.press());

  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
  await openPage('HealthDataPage');
  await expectSwitch(BACKUP, true);
});

test("a choice that can't be loaded is told once, and not on the page in front of it", async () => {
  // The start asks for them, too.
  const loads = [1, 2].map((nth) => simulatedPhone.steps.stopBefore('GetPrivacySettings', nth));
  await open('HealthDataPage');
  await Promise.all(loads.map(({ reached }) => reached));
  await press(/Delete body scans/);
  await screen.findByText('Delete all body scans?');
  simulatedCloud.service('healthData').refuse(400);
  for (const load of loads) load.goOn();
  await waitFor(() =>
    expect(
      simulatedPhone.log.messages().join().split("'getPrivacySettings' operation: "),
    ).toHaveLength(3),
  );
  expect(screen.queryByText(/problem on our end/)).toBeNull();

  const goBack = () => act(() => simulatedPhone.systemBack.press());
  goBack();
  await screen.findByText(/problem on our end/);

  await press(/Delete body scans/);
  await screen.findByText('Delete all body scans?');
  goBack();
  await waitFor(() => expect(screen.queryByText('Delete all body scans?')).toBeNull());
  const toast = 'HealthDataPrivacySettingsGeneralError.Count';
  expect(simulatedPhone.metrics.values('showToast', toast)).toEqual([1]);
});

test("a choice that isn't known doesn't show as off, and is asked for again", async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
  const service = simulatedCloud.service('healthData');
  service.refuse(503);
  await open('HealthDataPage');
  await screen.findByText(/problem on our end/);
  expect(screen.getByRole('switch', { name: BACKUP, busy: true })).toBeDefined();

  act(() => network.goOffline());
  service.recover();
  act(() => network.goOnline());
  await expectSwitch(BACKUP, true);
});

test('started offline, it shows the last choice, and says once that there is no network', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
  await open('HealthDataPage');
  await expectSwitch(BACKUP, true);

  network.goOffline();
  await open('HealthDataPage');
  await expectSwitch(BACKUP, true);
  await screen.findByText("You're offline");
  expect(screen.queryByRole('dialog')).toBeNull();

  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: false });
  act(() => network.goOnline());
  await expectSwitch(BACKUP, false);
  expect(screen.queryByText("You're offline")).toBeNull();
});

test('switching the backup off asks first; offline there is one dialog, then a toast', async () => {
  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
  await open('HealthDataPage');
  await expectSwitch(BACKUP, true);
  await flip(BACKUP);
  await press(/Keep backup/i);
  await expectSwitch(BACKUP, true);

  act(() => network.goOffline());
  await flip(BACKUP);
  await press(/^Turn off$/i);
  await press(/^OK$/i);
  await press(/^Turn off$/i);
  await screen.findByText(/You're offline/);

  act(() => network.goOnline());
  await press(/^Turn off$/i);
  await expectSwitch(BACKUP, false);
  expect(simulatedHealthData.privacySettingsOf(MAYA)?.vbcOptInCloudStorage).toBe(false);
});
