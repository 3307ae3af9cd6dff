/*
 * Drives a simulated phone through scanning, bonding, connecting, linking and removing bands, and
 * checks the events and errors that reach the application. Each test starts from a signed-in phone
 * on a fake clock, which the tests move on with `pass` and the helpers. `listen` records from the
 * moment it is called, and the times in the expected values count from there. Pairing has a fixed
 * order: bond and connect first, then link.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Connectivity, NativeDeviceInformationStore } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { bondAndConnect, link, listen, outcomeOf, pass } from './band.fixtures';

const { band, bandWithScreen, bluetooth, location, network, permissions, platform } =
  simulatedPhone;
const { accessory } = band;

beforeEach(() => {
  // The fake clock comes first, so that whatever the reset schedules runs on it too.
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
});

describe('a scan', () => {
  test('finds each band in reach once, also one that comes late, and ends by itself', async () => {
    const heard = listen();
    await Connectivity.startScan();
    await pass(1950);
    // Reports come in rounds 100 ms apart, so a band that arrives at 1950 is expected at 2000.
    bandWithScreen.enterReach();
    await pass(20_000);

    expect(heard.events('ScannerEvent').map(({ at, value, from }) => [at, value, from])).toEqual([
      [0, 'Started', undefined],
      [500, 'AccessoryFound', 'Orvel Band 1A2B'],
      [2000, 'AccessoryFound', 'Orvel Vistel 3C4D'],
      [10_000, 'Completed', undefined],
    ]);
  });

  test('reports 40 other bands ten times a second, and no paired one, until cancelled', async () => {
    band.pair();
    bluetooth.setOtherBands(40);
    const heard = listen();
    await Connectivity.startScan();
    await pass(1400);
    await Connectivity.cancelScan();
    // The second cancel has to stay silent: `slice(1, -1)` below drops one event at each end, so
    // another `Cancelled` would make 401.
    await Connectivity.cancelScan();
    await pass(20_000);

    const found = heard.events('ScannerEvent').slice(1, -1);
    // Rounds run from 500 to 1400 ms in steps of 100, so 10 rounds of 40 bands give 400. The
    // paired band would add 10 more.
    expect(found).toHaveLength(400);
    expect(new Set(found.map(({ from }) => from)).size).toBe(40);
    expect(heard.timeline('ScannerEvent').at(-1)).toBe('1400 Cancelled');
  });

  test.each([
    ['with Bluetooth off', () => bluetooth.turnOff()],
    ['without a permission', () => permissions.set('android.permission.BLUETOOTH_SCAN', 'denied')],
    [
      'on an old Android without location',
      () => {
        // Up to API level 30, Android ties Bluetooth scans to the location permission. The
        // separate scan permission came with level 31.
        platform.set('android', { version: 30 });
        location.setAuthorized(false);
      },
    ],
  ])('fails %s', async (_, hinder) => {
    hinder();
    const heard = listen();
    await Connectivity.startScan();
    await pass(20_000);

    // The call itself resolves. The failure arrives as the sole event, without a `Started` before
    // it.
    expect(heard.timeline('ScannerEvent')).toEqual(['0 Failed']);
  });
});

test('pairing goes from the bond to the account', async () => {
  const heard = listen();
  await bondAndConnect(band);
  await link(band);

  expect(
    heard.timeline(
      'SessionEvent',
      'Keys',
      'DeviceInformationEvent',
      'LinkEvent',
      'AccessorySessionEvent',
    ),
  ).toEqual([
    '1000 Created',
    '1800 Connected',
    '1900 PendingKeyExchange',
    '2400 HasKeys',
    '2500 DeviceInformationEvent',
    '3000 Linked',
    '3000 ConnectedAndHealthy',
  ]);
  // For arrays `toMatchObject` also compares the length, so this proves that exactly one device
  // was stored.
  expect(await NativeDeviceInformationStore.getDevices()).toMatchObject([
    { namespace: band.deviceType, identifier: band.serialNumber },
  ]);
});

test('the band with a screen has no keys until somebody confirms on it', async () => {
  bandWithScreen.enterReach();
  const heard = listen();
  await bondAndConnect(bandWithScreen);
  // This link comes too early and yields `LinkFailed`, because the keys still wait for the
  // confirmation. The connection survives, so linking again is enough.
  await link(bandWithScreen);
  bandWithScreen.confirm();
  await link(bandWithScreen);

  expect(heard.values('Keys', 'LinkEvent')).toEqual([
    'PendingKeyExchange',
    'HasKeysPendingUserConfirmation',
    'LinkFailed',
    'HasKeys',
    'Linked',
  ]);
});

test('on iOS the person chooses the band, or declines', async () => {
  permissions.set('bluetooth', 'granted');
  platform.set('ios');

  // Not awaited here, since the promise stays open until the choice is answered below.
  const declined = Connectivity.bondAccessory(null);
  bluetooth.choice.answer('cancel');
  expect(await outcomeOf(declined)).toBe('BOND_DECLINED');

  const chosen = Connectivity.bondAccessory(null);
  // The band with a screen is out of reach after a reset, so one band is on offer.
  expect(bluetooth.advertising()).toEqual([accessory]);
  bluetooth.choice.answer(accessory);
  expect(await outcomeOf(chosen, 1000)).toEqual(accessory);
});

test('a band out of reach neither bonds nor connects, unless it is back in time', async () => {
  const bonding = Connectivity.bondAccessory(bandWithScreen.accessory);
  expect(await outcomeOf(bonding, 1000)).toBe('OUT_OF_REACH');

  // The bond has to exist before the band leaves, or this call would end in `OUT_OF_REACH` as
  // well.
  await outcomeOf(Connectivity.bondAccessory(accessory), 1000);
  band.leaveReach();
  const heard = listen();
  await Connectivity.connectAccessory(accessory);
  await pass(5000);
  // An attempt gives up after 5000 ms. This one starts at 5000, the band returns at 8000 and
  // connects 800 ms later, before the limit at 10,000.
  await Connectivity.connectAccessory(accessory);
  await pass(3000);
  band.enterReach();
  await pass(5000);

  expect(heard.timeline('SessionEvent')).toEqual([
    '0 Created',
    '5000 Failed',
    '5000 Created',
    '8800 Connected',
  ]);
});

test.each([
  ['Connected', 'Failed'],
  ['PendingKeyExchange', 'KeysUnavailable'],
  ['HasKeys', 'KeysUnavailable'],
  ['Linked', 'LinkFailed'],
] as const)('refused at "%s", pairing says "%s" and works the next time', async (step, said) => {
  const heard = listen();
  // Refuses a single time, so the second round below can pass the same step.
  band.refuse(step, 1);
  await bondAndConnect(band);
  await link(band);
  expect(heard.values('SessionEvent', 'Keys', 'LinkEvent')).toContain(said);
  expect(band.isPaired()).toBe(false);

  await bondAndConnect(band);
  await link(band);
  expect(band.sessionStatus()).toBe('ConnectedAndHealthy');
});

test('a link that waits at a stop fails once with the connection, and stays failed', async () => {
  await bondAndConnect(band);
  // Listening starts after the connection is made, so `Created` and `Connected` stay out of the
  // list.
  const heard = listen();
  const stop = band.stopBefore('Linked');
  await link(band);
  expect(await stop.reached).toBe('band Linked');

  // The connection has to drop while the link is still held. Letting the link go on afterwards
  // must add neither `Linked` nor a second `LinkFailed`.
  band.dropConnection();
  stop.goOn();
  await pass(10_000);

  expect(heard.values('SessionEvent', 'LinkEvent')).toEqual(['Disconnected', 'LinkFailed']);
});

test.each([
  ['loseKeys', 'KeysMissing'],
  ['factoryReset', 'KeysMissing'],
  ['needAttention', 'AttentionRequired'],
] as const)('after %s only removing and pairing again heals the band', async (harm, status) => {
  band.pair();
  const heard = listen();
  band[harm]();
  // Resetting the connection isn't a cure: the list below allows no further status after the one
  // that the harm caused.
  await Connectivity.resetConnection(accessory);
  await pass(5000);
  expect(heard.values('AccessorySessionEvent')).toEqual([status]);

  await Connectivity.unlinkAccessory(accessory);
  await Connectivity.unbondAccessory(accessory);
  expect(await Connectivity.getBondedDevices()).toEqual([]);
  await bondAndConnect(band);
  await link(band);

  expect(await Connectivity.getAccessorySessionStatus(accessory)).toBe('ConnectedAndHealthy');
});

test('deregistering needs the network but not the band, which then stays away', async () => {
  band.pair();
  band.leaveReach();
  network.goOffline();
  // Offline, the call fails and the stored device stays, so it can be repeated later.
  expect(await outcomeOf(Connectivity.deregisterDevice(accessory))).toBe('NETWORK_ERROR');
  expect(await NativeDeviceInformationStore.getDevices()).toHaveLength(1);

  network.goOnline();
  await Connectivity.deregisterDevice(accessory);
  // Back in reach, a band that was still bonded would have 10 seconds to reconnect.
  band.enterReach();
  await pass(10_000);

  expect(await NativeDeviceInformationStore.getDevices()).toEqual([]);
  expect(band.isConnected()).toBe(false);
});
