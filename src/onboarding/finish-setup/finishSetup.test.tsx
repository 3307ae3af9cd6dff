/*
 * Runs the whole application against a simulated phone, band and cloud, and checks the last step
 * of the set-up: sending the profile, and the end page. Each test first sets up faults in the
 * simulators, then calls `start`, and then reads the screen, the stored records and the metrics.
 * The simulators keep their state when `start` is called again, which is how a restart or a second
 * set-up is played; the reset before each test gives a new beginning. Faults that concern the
 * first attempt have to be in place before `start`, as sending begins as soon as the page is
 * mounted.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch, letTimePass, runApplication } from '#simulator/testing';

const { band, build, harmexMonitor, metrics, network, notifications, steps, storage } =
  simulatedPhone;

const MAYA = 'person-maya';
const COMPLETED = 'oobe:hasUserCompletedLastOobe';
const service = simulatedCloud.service('healthData');

/**
 * Launches the application with short pauses. `durations` is applied last, so a test can override
 * the defaults as well as change other limits.
 */
async function start(durations = {}) {
  const [application, { finishDurations }] = await launch(() =>
    Promise.all([
      import('#app'),
      import('./finishDurations'),
      // These are loaded in advance, as the first query would otherwise have to wait for them.
      import('.'),
      import('#onboarding/pairing'),
      import('#onboarding/personalization'),
    ]),
  );
  // The object is changed in place, since the code under test reads its fields at the moment it
  // sets a timer. It has to happen before the application runs, or the first timers would use the
  // long values.
  Object.assign(finishDurations, { betweenAttempts: 10, successShown: 10 }, durations);
  runApplication(application);
}

const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));
const findEndPage = () => screen.findByRole('heading', { name: "You're all set" });
const weights = () => simulatedHealthData.recordsOf(MAYA, 'Weight').map(({ amount }) => amount);

/**
 * Checks that both sides have the profile and that the weight was added a single time.
 */
async function expectStoredOnce() {
  await findEndPage();
  expect(simulatedHealthData.profileOf(MAYA)).toMatchObject({
    birthYear: 1990,
    rosselWrist: 'Left',
  });
  // 61.5 was there before the set-up, and 62 is this run's answer. If a retry or a restart stored
  // it again, the list would be 61.5, 62, 62.
  expect(weights()).toEqual([61.5, 62]);
  expect(band.state().receivedSettings).not.toEqual([]);
}

beforeEach(() => simulatedPhone.reset({ onboardingAt: 'finish' }));

describe('sending the profile', () => {
  test('reaches both sides, and a restart stores nothing twice', async () => {
    await start();
    await expectStoredOnce();
    expect(harmexMonitor.states('DeviceSetup')).toEqual(['Complete']);
    // A success records 0 for each failure view, so a run without errors gives [0] and not an
    // empty list.
    expect(metrics.values('SendProfile', 'OobeErrorPageShown')).toEqual([0]);

    // Nothing is reset in between, so the second launch meets the profile and the weight that the
    // first one stored.
    await start();
    await expectStoredOnce();
  });

  test('stores nothing of what was known before, and keeps what was not asked for', async () => {
    const before = simulatedHealthData.profileOf(MAYA);
    const birthday = { birthYear: 1980, birthMonth: 1, birthDay: 2 };
    const known = { ...birthday, height: 1.9, weight: 90, sex: 'Male', rosselWrist: 'Right' };
    // The weight of 90 was only accepted as suggested, and the other values have no answer at all.
    // So neither the profile nor the list of weights may change.
    storage.set('oobeProfile', JSON.stringify({ ...known, answers: { weight: 'accepted' } }));
    await start();
    await findEndPage();
    expect([simulatedHealthData.profileOf(MAYA), weights()]).toEqual([before, [61.5]]);

    // Of these two, only the wrist was given by the person. It's stored, while the accepted height
    // of 1.9 leaves the service's own height as it was.
    const answers = { rosselWrist: 'given', height: 'accepted' };
    storage.set('oobeProfile', JSON.stringify({ ...known, answers }));
    await start();
    await findEndPage();
    expect(simulatedHealthData.profileOf(MAYA)).toEqual({ ...before, rosselWrist: 'Right' });
    expect(weights()).toEqual([61.5]);
  });

  test('a service that refuses gets the error page, and only that side is tried again', async () => {
    steps.refuse('MutationPutProfile');
    await start();
    await screen.findByText('Sorry, something went wrong');
    // The band succeeds independently of the service. Its count is taken here, so that the check
    // after the retry can show that nothing was sent to it again.
    await waitFor(() => expect(band.state().receivedSettings).toHaveLength(1));
    // Three refused attempts make one failed series, and so one count.
    expect(metrics.values('SendProfile', 'TelvoError')).toEqual([1]);

    steps.recover('MutationPutProfile');
    await press('Try again');

    await expectStoredOnce();
    expect(band.state().receivedSettings).toHaveLength(1);
    expect(harmexMonitor.states('DeviceSetup')).toEqual(['Error', 'Complete']);
  });

  test('a service that takes 12 seconds for each answer is awaited', async () => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    service.delay(12_000);
    await start();
    // Time passes in steps of a second, so that an error page that appeared only for a while would
    // be noticed too.
    while (!screen.queryByRole('heading', { name: "You're all set" })) {
      await letTimePass(1000);
      expect(screen.queryByText('Sorry, something went wrong')).toBeNull();
    }
    await expectStoredOnce();
  });

  test('a service that takes too long is told, and its answer counts after all', async () => {
    // The request is held back, not refused. The attempt stays open, so only the time limit can
    // bring up the error page.
    const saving = steps.stopBefore('MutationPutProfile');
    // Storing is allowed two limits, as it makes two requests: the page appears after 2 × 500 =
    // 1000 ms.
    await start({ answerLimit: 500 });
    await screen.findByText('Sorry, something went wrong');
    // Lateness isn't a failed attempt, so no failed series is counted.
    expect(metrics.values('SendProfile', 'TelvoError')).toEqual([]);

    saving.goOn();
    await expectStoredOnce();
  });

  test('a band out of reach gets the advice to restart it', async () => {
    band.leaveReach();
    await start();
    await screen.findByText("We can't reach your band");

    band.enterReach();
    // The retry must wait for the connection. Otherwise its three attempts could fail as well, and
    // the page would go on to the advice to reset the band.
    await waitFor(() => expect(band.isConnected()).toBe(true));
    await press('Try again');

    await expectStoredOnce();
  });

  test('one that stays away gets the advice to reset it, and can be tried again once it is back', async () => {
    band.leaveReach();
    await start();
    // This closes the advice to restart. The next three failures then lead to the advice to reset.
    await press('Try again');

    await screen.findByRole('button', { name: /Pair/ });
    expect(
      metrics.values('SendProfile', 'SendProfileAccessoryErrorSuggestFactoryResetShown'),
    ).toEqual([1]);

    band.enterReach();
    await waitFor(() => expect(band.isConnected()).toBe(true));
    await press('Try again');
    await expectStoredOnce();
  });

  test('without a network it says so, and goes on by itself when that is back', async () => {
    service.refuse(503);
    // The longer pause leaves time to go offline before the third refusal, which would show the
    // error page if the phone were still online.
    await start({ betweenAttempts: 200 });
    await screen.findByText('Finishing your set-up');
    act(() => network.goOffline());
    // The series also runs to its end while offline, and is counted. Only the view differs.
    await waitFor(() => expect(metrics.values('SendProfile', 'TelvoError')).toEqual([1]));
    await screen.findByText(/once your phone is online/);
    expect(screen.queryByText('Sorry, something went wrong')).toBeNull();

    // The service has to recover first, because the return of the network starts a new series at
    // once, without a press on a button.
    service.recover();
    act(() => network.goOnline());

    await expectStoredOnce();
  });

  test('after a skipped pairing no band is missed', async () => {
    simulatedPhone.reset({ onboardingAt: 'pairing' });
    notifications.setStatus('Authorized');
    const accessory = await launch(() => import('#connectivity/accessory'));
    // With this flag, sending to the band ends at once and counts as a success, and the missing
    // device information isn't reported as an error.
    await accessory.setHasUserSkippedStoredAccessoryPairing(true);
    await start();

    await findEndPage();
    expect(metrics.values('SendProfile', 'StoredAccessoryError')).toEqual([]);
  });
});

describe('the end page', () => {
  test('"Done" comes after a while, and leads home although the rest can\'t be noted', async () => {
    build.setType('store');
    steps.refuse('KeyValueStore.setItem device_oobe_information');
    await start({ buttonDelay: 2000 });
    // The button is checked when the page appears, as a later query may be too slow on a busy
    // machine.
    const button = await waitFor(() => {
      screen.getByRole('heading', { name: "You're all set" });
      return screen.queryByTestId('doneButton');
    });
    expect(button).toBeNull();

    await press('Done');

    await screen.findByRole('tablist');
    expect(storage.get(COMPLETED)).toBe('TRUE');
  });

  test("leaves nothing that a later band's set-up sends over newer values", async () => {
    await start();
    await findEndPage();
    await press('Done');
    await screen.findByRole('tablist');
    // Stands for a change made after the first set-up, which had sent 1990. If its answers were
    // still kept, the second set-up would put 1990 back.
    simulatedHealthData.setProfile(MAYA, { birthYear: 1985 });

    // The first band was removed, and another one has been set up to the last step.
    storage.set(COMPLETED, 'FALSE');
    storage.set('OOBEChosenDeviceName', 'rossel');
    storage.set('OnboardingVisitedOOBEWorkflow', 'OnboardingFinishSetupWorkflow');
    await start();
    await findEndPage();
    expect(simulatedHealthData.profileOf(MAYA)?.birthYear).toBe(1985);
  });

  test('stays while the completed flag is refused, and needs no video', async () => {
    simulatedCloud.service('mediaMetadata').refuse(503);
    await start();
    await findEndPage();
    steps.refuse(`KeyValueStore.setItem ${COMPLETED}`);
    await press('Done');
    await screen.findByText("We couldn't finish the set-up. Please try again.");

    steps.recover(`KeyValueStore.setItem ${COMPLETED}`);
    // `waitFor` runs the whole callback again when the expectation fails, so the button is pressed
    // until the flag is stored.
    await waitFor(async () => {
      await userEvent.click(screen.getByTestId('doneButton'));
      expect(storage.get(COMPLETED)).toBe('TRUE');
    });

    await screen.findByRole('tablist');
    expect(storage.get('device_oobe_information')).toContain('rossel');
    // Several presses, the refused one included, still give a single count.
    expect(metrics.values('NotificationsScheduledOnOobeComplete', 'Count')).toEqual([1]);
  });
});
