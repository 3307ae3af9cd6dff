/*
 * Runs the whole set-up against a simulated phone, device and cloud, on a fake clock. A test
 * arranges the trouble first, opens the set-up through the fixtures, and then acts as the person
 * would: it waits for a text, presses, and types. Pages that aren't under test show only the name
 * of their step, which `reach` waits for, and their events are sent directly. The simulators are
 * shared by all tests, so they are reset before each one, and after each one the kept data is
 * searched for the password.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';

import { getTimeOfOOBE } from '#bedside/device';
import { hasUserPairedOrvelSolvy } from '#connectivity/removal';
import { back, navigate } from '#core/navigation';
import { getState } from '#core/store';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import {
  chooseSideOfBed,
  HOME,
  joinHome,
  openSetUp,
  openWifiChange,
  pass,
  PASSWORD,
  press,
  see,
  send,
  typePassword,
} from './setUp.fixtures';

const {
  analytics,
  bedside,
  bluetooth,
  devices,
  log,
  metrics,
  otherBedside,
  permissions,
  platform,
  steps,
  storage,
  wifiNetworks,
} = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

// Applies to every test here, whatever it is about. The search in the JSON text works because
// `PASSWORD` has no character that JSON would escape, such as a quote. Another value must keep to
// that.
afterEach(() => {
  const kept = [storage.entries(), getState(), log.lines(), metrics.list(), analytics.events()];
  if (JSON.stringify(kept).includes(PASSWORD)) throw new Error('The password was kept.');
});

/**
 * Returns right after the press on the plugging-in page, without waiting for the search to show.
 * Bluetooth or a permission may come first, and some tests need just that.
 */
async function openSearch() {
  const setUp = await openSetUp();
  await chooseSideOfBed(setUp);
  return setUp;
}

describe('the first set-up', () => {
  test('finds the device, and brings it into the Wi-Fi and the account', async () => {
    const setUp = await openSearch();
    await see('Searching');
    // `joinHome` itself waits until the network's button is there, so the connection needs no step
    // of its own.
    await joinHome();
    await setUp.reach('wakeUpTime');

    expect([bedside.wifi(), bedside.isRegistered()]).toEqual([HOME, true]);
    expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(1);
    expect(bedside.settings()['Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed']).toBe('LEFT');
    expect(await hasUserPairedOrvelSolvy()).toBe(true);
    expect(await getTimeOfOOBE()).toBeGreaterThan(0);

    // The wake-up time and first alarm pages are replaced in the fixtures, so their events are
    // sent in their place.
    send({ type: 'wakeUpTimeChosen', time: '06:45' });
    await setUp.reach('firstAlarm');
    send({ type: 'firstAlarmSettled' });
    expect(setUp.onComplete).toHaveBeenCalledOnce();
  });

  test.each(['left out', 'null', 'unknown'] as const)(
    'gets there when all is %s that phone and services needn’t tell',
    async (form) => {
      // Set before the set-up opens, so that the first answers already have this form.
      unpromised.set(form);
      const setUp = await openSearch();
      await joinHome();
      await setUp.reach('wakeUpTime');
      expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(1);
    },
  );

  const DEVICE = 'BedsideDevice';
  const CALL = 'NocturoYVSNativeModule';
  // Returns a function, because the table is built before any test runs. The recovery must wait
  // until the message has been seen.
  const recover = (step: string) => () => steps.recover(step);

  // Each row has the cause, the message it leads to, and the mending. A refusal with a count ends
  // by itself, so nothing is left to mend. Silence lasts until `recover`, and its message comes
  // only when the limit has passed: 30,000 ms for a connection, well within the 150,000 ms that
  // `until` waits.
  test.each<[string, () => unknown, RegExp, () => unknown]>([
    [
      'no device is near',
      () => bedside.setNear(false),
      /No device found/,
      () => bedside.setNear(true),
    ],
    [
      'the search is rejected',
      () => steps.refuse(`${CALL}.discoverDevices`, 1),
      /couldn't connect/,
      () => {},
    ],
    [
      'the choice is rejected',
      () => steps.refuse(`${CALL}.chooseDevice`, 1),
      /couldn't connect/,
      () => {},
    ],
    [
      'the device refuses',
      () => steps.refuse(`${DEVICE}.connect`, 1),
      /couldn't connect/,
      () => {},
    ],
    [
      'it stays silent',
      () => steps.silence(`${DEVICE}.connect`),
      /couldn't connect/,
      recover(`${DEVICE}.connect`),
    ],
    [
      'it tells of no network',
      () => steps.silence(`${DEVICE}.lookForNetworks`),
      /couldn't connect/,
      recover(`${DEVICE}.lookForNetworks`),
    ],
  ])('when %s, a message leads to another search', async (_, cause, message, mend) => {
    cause();
    const setUp = await openSearch();
    await see(message);
    mend();
    await press(/try again/i);
    await joinHome();
    await setUp.reach('wakeUpTime');
  });

  // Here the trouble comes after the password. `joinHome` is therefore called once, before the
  // message, and the repeat must succeed without it.
  test.each<[string, () => unknown, RegExp, () => unknown]>([
    [
      'the device never tells whether it has joined',
      () => steps.silence(`${DEVICE}.joinWifi`),
      /didn't join/,
      recover(`${DEVICE}.joinWifi`),
    ],
    [
      "the password can't be sent",
      () => steps.refuse(`${CALL}.provisionDevice`, 1),
      /didn't join/,
      () => {},
    ],
    [
      'the account refuses the device',
      () => steps.refuse('DeviceDiscovery.reportDiscovery', 2),
      /couldn't be added/,
      () => {},
    ],
    [
      "the wake-up light can't be looked up",
      () => simulatedCloud.service('bedsideGraph').refuse(503),
      /isn't ready yet/,
      () => simulatedCloud.service('bedsideGraph').recover(),
    ],
  ])('when %s, "Try again" repeats that alone', async (_, cause, message, mend) => {
    cause();
    const setUp = await openSearch();
    await joinHome();
    await see(message);
    mend();
    await press(/try again/i);
    await setUp.reach('wakeUpTime');
    // One entry in the list shows that the repeat hasn't added the device a second time.
    expect([bedside.wifi(), devices.list()]).toEqual([HOME, [expect.anything()]]);
  });

  test('who goes on without the wake-up light gets it all the same', async () => {
    const graph = simulatedCloud.service('bedsideGraph');
    graph.refuse(503);
    const setUp = await openSearch();
    await joinHome();
    await see(/isn't ready yet/);
    await press(/set up later/i);
    await setUp.reach('wakeUpTime');
    // The service still refuses during these 90 seconds, so the light can only come from an
    // attempt made after `recover`, with no press by the person.
    await pass(90_000);
    graph.recover();
    await pass(2 * 60_000);
    expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(1);
  });

  test('without Bluetooth its page comes first, and goes on by itself', async () => {
    bluetooth.turnOff();
    await openSearch();
    await see('Turn on Bluetooth');
    bluetooth.turnOn();
    // Nothing is pressed in between: the set-up notices Bluetooth by itself, and a single device
    // is connected without a choice.
    await see('Connecting');
  });

  test('a new iPhone first asks for Bluetooth, and waits for the answer', async () => {
    platform.set('ios');
    const setUp = await openSearch();
    // The prompt stays unanswered for 20 seconds. The set-up must neither move on nor give up in
    // that time.
    await pass(20_000);
    expect(setUp.pageInFront().name).toBe('NocturoConnectionStartPage');
    act(() => permissions.prompt.answer('granted'));
    await see('Connecting');
  });

  test('of two devices the person chooses, and each is reached by its latest index', async () => {
    otherBedside.setNear(true);
    const setUp = await openSearch();
    await see('Which device is yours?');
    fireEvent.click(screen.getByRole('radio', { name: otherBedside.advertisedName }));
    // Time passes between the choice and the press, so the choice has to stay with the device even
    // if its index changes.
    await pass(3000);
    // The anchors keep longer names that contain the word from matching.
    await press(/^connect$/i);
    await joinHome();
    await setUp.reach('wakeUpTime');
    expect([bedside.wifi(), otherBedside.wifi()]).toEqual([undefined, HOME]);
  });

  test('after a wrong password, what was typed is still there', async () => {
    const setUp = await openSearch();
    await press(HOME);
    await typePassword('sonnenblume');
    await press('Connect');
    await see("The password isn't right");
    await press(/try again/i);
    // The typed text outlives the password page, because it is held in `wifiPassword` and not in
    // the page.
    expect(screen.getByLabelText('Password')).toHaveProperty('value', 'sonnenblume');

    await typePassword(PASSWORD);
    await press('Connect');
    await setUp.reach('wakeUpTime');
  });

  test("who gave one device the password doesn't give it to another by itself", async () => {
    // The password is typed but sending it fails, so the set-up holds a password when the other
    // device takes the place of the first.
    steps.refuse('NocturoYVSNativeModule.provisionDevice', 1);
    const setUp = await openSearch();
    await joinHome();
    await see(/didn't join/);
    bedside.setNear(false);
    otherBedside.setNear(true);
    await press(/try again/i);
    await see('Choose your Wi-Fi');
    // Gives an automatic joining the time to happen. Without this wait, the two checks below could
    // pass too early.
    await pass(5000);
    expect(setUp.pageInFront().name).toBe('NocturoNetworkListPage');
    expect(otherBedside.wifi()).toBeUndefined();
  });

  test("out of a network's reach, another one is chosen, with a password of its own", async () => {
    wifiNetworks.setTrouble(HOME, 'NO_INTERNET');
    const setUp = await openSearch();
    await joinHome();
    await see("Your device can't reach this network");
    await press('Got it');
    await press('Kastanie');
    // What was typed for the first network must not be offered for this one.
    expect(screen.getByLabelText('Password')).toHaveProperty('value', '');
    await press(/back/i);
    // This network's password is saved in the account.
    await press('Garden house');
    await setUp.reach('wakeUpTime');
    expect(bedside.wifi()).toBe('Garden house');
  });

  test('a hidden network is typed by hand', async () => {
    const setUp = await openSearch();
    await press('Other network');
    fireEvent.change(screen.getByLabelText('Network name'), { target: { value: 'Attic' } });
    await typePassword('under the roof');
    await press('Connect');
    await setUp.reach('wakeUpTime');
    expect(bedside.wifi()).toBe('Attic');
  });
});

/**
 * Covers the page for 70 seconds, longer than the search's 30 and the joining's 60. If `timerOf`
 * still gave a timer while the person is away, it would run out here and show a failure.
 */
const readHelp = async () => {
  act(() => navigate('SettingsHelpPage'));
  await pass(70_000);
  act(back);
};

describe('a set-up whose page is covered or gone', () => {
  test('goes on with its search when the person is back', async () => {
    bedside.setNear(false);
    const setUp = await openSearch();
    await see('Searching');
    await readHelp();
    // The device comes near only after the help is closed, so it can't have been found before.
    bedside.setNear(true);
    await joinHome();
    await setUp.reach('wakeUpTime');
  });

  test('shows its success only then', async () => {
    devices.add();
    bedside.holdSetUpButton();
    const { pageInFront } = await openWifiChange(bedside.serialNumber);
    await press('Garden house');
    await see('Joining your Wi-Fi');
    await readHelp();
    // The device joined while the help was open, but the success is checked after the return. Its
    // 1500 ms start only then, which the 3000 ms below cover.
    expect(bedside.wifi()).toBe('Garden house');
    await see('Your device is in your Wi-Fi');
    await pass(3000);
    expect(pageInFront().name).toBe('DeviceSettings');
  });

  test('is taken up where it was', async () => {
    const { unmount } = await openSearch();
    await joinHome();
    await see('Joining your Wi-Fi');
    act(back);
    // Lets the device finish joining after the person has left. The second opening must then get
    // to the wake-up time from the saved progress, without a password.
    await pass(5000);
    unmount();

    const { reach } = await openSetUp();
    send({ type: 'sideOfBedChosen', side: 'LEFT' });
    await reach('wakeUpTime');
    expect([bedside.wifi(), devices.list()]).toEqual([HOME, [expect.anything()]]);
  });
});

describe('a change of the Wi-Fi', () => {
  // A change of the Wi-Fi starts from a device that the account already has, unlike the first
  // set-up.
  beforeEach(() => {
    devices.add();
    bedside.holdSetUpButton();
  });

  test('ends on the settings page', async () => {
    const { pageInFront } = await openWifiChange(bedside.serialNumber);
    await press('Garden house');
    await see('Your device is in your Wi-Fi');
    await pass(3000);
    expect([bedside.wifi(), pageInFront().name]).toEqual(['Garden house', 'DeviceSettings']);
    // `startWifiChange` records the count at once, and the success follows when the change has
    // worked. The order in the list shows both, each once.
    const counted = metrics.list().filter((one) => one.methodName === 'ChangeDeviceWiFiSetting');
    expect(counted.map(({ metric }) => metric)).toEqual(['Count', 'Success']);
  });

  test('refuses another device before it asks for a password', async () => {
    // Only the other device can be found, while the change was begun with the serial number of the
    // first.
    bedside.setNear(false);
    otherBedside.setNear(true);
    const { pageInFront } = await openWifiChange(bedside.serialNumber);
    await see('This is another device');
    expect(log.messages({ level: 'error' })).toContainEqual(expect.stringMatching(/otherDevice$/));
    await press('Close');
    expect(pageInFront().name).toBe('DeviceSettings');
  });
});
