/*
 * Drives a paired band through the application's native interface and checks what comes back as
 * results and events. The band's controls cause a change, `listen` records the events that follow,
 * and `outcomeOf` and `pass` move the fake clock along. Event times count from the call to
 * `listen`, so its position in a test matters. Each test starts from a phone that is reset with
 * its band paired.
 */
import { fromUint8Array, toUint8Array } from 'js-base64';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  addConnectivityEventListener,
  Connectivity,
  getBleBroadcastingEnabled,
  getBleHeartRateBroadcastingPairedDevices,
  setBleBroadcastingEnabled,
} from '#native';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { listen, outcomeOf, pass } from './band.fixtures';

const { band, bandWithScreen, bluetooth, storage } = simulatedPhone;
const { accessory } = band;

const fromHex = (hex: string) =>
  fromUint8Array(Uint8Array.from(hex.split(' '), (byte) => Number.parseInt(byte, 16)));

/**
 * Bytes become two digits each, so that a record can be compared with a readable string.
 */
const toHex = (base64: unknown) =>
  Array.from(toUint8Array(String(base64)), (byte) => byte.toString(16).padStart(2, '0')).join(' ');

beforeEach(() => {
  // Installed before the reset, so that timers started by it are fake too.
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
});

describe('the connection', () => {
  test('is there on a phone that starts paired, and the band is stored', async () => {
    expect(await Connectivity.getConnectedAccessories()).toEqual([accessory]);
    expect(JSON.parse(storage.get('StoredAccessory') ?? '')).toEqual(accessory);
    expect(await outcomeOf(Connectivity.getDeviceInformation(accessory))).toMatchObject({
      batteryLevel: 80,
      devicePresence: 'ACTIVE',
    });
  });

  test.each([
    ['out of reach', band.leaveReach, band.enterReach, 'NOT_CONNECTED'],
    ['with Bluetooth off', bluetooth.turnOff, bluetooth.turnOn, 'BLUETOOTH_OFF'],
    ['at 0 %', () => band.setBattery(0), () => band.setBattery(1, 'CHARGING'), 'NOT_CONNECTED'],
  ])('ends %s, and is back 2 s after that is over', async (_, harm, heal, code) => {
    // The 8000 ms spent on the failing question and the 2 s until the reconnection add up to the
    // 10000 expected below.
    const heard = listen();
    harm();
    expect(await outcomeOf(Connectivity.getFirmwareInformation(accessory), 8000)).toBe(code);
    expect(await Connectivity.getAccessoryStatus(accessory)).toBe('Disconnected');
    heal();
    await pass(5000);

    expect(heard.timeline('SessionEvent')).toEqual(['0 Disconnected', '10000 Connected']);
    expect(heard.values('AccessorySessionEvent')).toEqual(['Disconnected', 'ConnectedAndHealthy']);
  });

  // The band is away for just 10 ms and is connected again at the end, yet the question asked
  // before the drop must fail instead of being answered late.
  test('takes a question down with it, however soon it is back', async () => {
    const question = Connectivity.getDeviceInformation(accessory);
    band.dropConnection(10);

    expect(await outcomeOf(question)).toBe('NOT_CONNECTED');
    expect(band.isConnected()).toBe(true);
  });

  test("isn't another band's", async () => {
    const question = Connectivity.getDeviceInformation(bandWithScreen.accessory);
    expect(await outcomeOf(question)).toBe('UNKNOWN_ACCESSORY');
  });

  // Waiting a minute doesn't undo a disconnection that the application asked for. Importing the
  // native module anew stands for its next start, and the band is back 2 s later.
  test('that the application has ended comes back with its next start', async () => {
    await Connectivity.disconnectAccessory(accessory);
    await pass(60_000);
    expect(band.isConnected()).toBe(false);

    await launch(() => import('#native'));
    await pass(2000);
    expect(band.isConnected()).toBe(true);
  });

  // The first listener reconnects from inside the first event. `listen` is registered after it, so
  // an event sent at once from the nested call would overtake the rest of the drop. 'Created' has
  // to come last.
  test('reports in order, even when a listener calls the band at once', async () => {
    const stopListening = addConnectivityEventListener(() => {
      stopListening();
      void Connectivity.connectAccessory(accessory);
    });
    onTestFinished(stopListening);
    const heard = listen();
    band.dropConnection();

    expect(heard.events('SessionEvent', 'AccessorySessionEvent')).toMatchObject([
      { kind: 'SessionEvent', value: 'Disconnected' },
      { kind: 'AccessorySessionEvent' },
      { value: 'Created' },
    ]);
  });
});

// `toBe` compares the object itself, so even a late change that leaves equal values would fail the
// test.
test('nothing that was under way reaches the next phone', async () => {
  void setBleBroadcastingEnabled(accessory, true);
  void Connectivity.startLiveFitnessData(accessory, ['heartRate']);
  simulatedPhone.reset({ paired: true });
  const untouched = band.state();
  await pass(60_000);

  expect(band.state()).toBe(untouched);
});

describe('a firmware update', () => {
  const update = () => outcomeOf(Connectivity.performOnDemandDeviceFirmwareUpdate(accessory));

  beforeEach(() => band.setFirmware(100));

  // The second start comes in the middle of the transfer. It must neither restart the progress nor
  // add events.
  test('transfers, reboots and brings the next image; a second start joins it', async () => {
    const heard = listen();
    await update();
    await pass(1000);
    await update();
    await pass(10_000);

    // Nine steps of 300 ms bring the progress from 0.1 to 0.9, and the tenth, at 3000 ms, reports
    // completion. The reboot follows as a drop at 3500 ms.
    expect(heard.events('FirmwareUpdateStatusEvent').map(({ at, value }) => [at, value])).toEqual([
      ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((n) => [
        n * 300,
        { state: 'InProgress', progress: n / 10 },
      ]),
      [3000, { state: 'Completed', progress: 1 }],
    ]);
    expect(heard.timeline('SessionEvent')).toEqual(['3500 Disconnected', '7000 Connected']);
    // From 100 the next image is 110, although 120 exists. That one is offered only after this
    // update.
    expect(band.firmwareInformation()).toMatchObject({ version: 110, versionName: '1.1.0' });
    expect(
      await outcomeOf(Connectivity.checkForAvailableDeviceFirmwareUpdate(accessory)),
    ).toMatchObject({ version: 120 });
  });

  test.each([
    ['fails', band.failNextTransfer],
    ['loses its connection', band.dropConnection],
  ])('that %s begins anew', async (_, harm) => {
    // The harm comes 600 ms into the transfer, and the firmware must stay at 100.
    const heard = listen();
    await update();
    await pass(600);
    harm();
    await pass(10_000);
    expect(heard.values('FirmwareUpdateStatusEvent').at(-1)).toEqual({
      state: 'CompletedWithError',
    });
    expect(band.state().firmware).toBe(100);

    const again = listen();
    await update();
    await pass(10_000);
    // Nine progress events and the completion make ten, so the second attempt starts from the
    // beginning and doesn't resume.
    expect(again.values('FirmwareUpdateStatusEvent')).toHaveLength(10);
    expect(band.state().firmware).toBe(110);
  });

  // 29 is just below the limit. On the charger, even 10 is enough.
  test('needs 30 % or the charger', async () => {
    band.setBattery(29);
    expect(await update()).toBe('BATTERY_TOO_LOW');

    band.setBattery(10, 'CHARGING');
    expect(await update()).toBeUndefined();
  });
});

describe('live data', () => {
  const start = () =>
    outcomeOf(Connectivity.startLiveFitnessData(accessory, ['heartRate']), 30_000);

  // The starts are 30 s apart, and the band is off the wrist from 30 s to 60 s. The second start
  // moves the end to 30 + 60 = 90 s, which leaves 30 samples before the gap and 30 after it.
  test('comes each second while worn, until a minute after the latest start', async () => {
    const heard = listen();
    band.setHeartRate(142);
    await start();
    band.wear(false);
    await start();
    band.wear(true);
    await pass(100_000);

    const samples = heard.values('LiveFitnessDataEvent');
    expect(samples).toHaveLength(60);
    // The end of the message is the heart rate: `8e 01` is the varint for 142, as 14 + 1 × 128.
    expect(toHex(samples[0])).toMatch(/ 22 05 0a 03 08 8e 01$/);
    expect(heard.events('StopLiveFitnessDataEvent')).toMatchObject([
      { at: 90_000, value: ['heartRate'] },
    ]);
  });

  // The 100 s go past the minute after which the stream would have ended by itself with a stop
  // event.
  test('that was asked to stop sends no stop event', async () => {
    await start();
    const heard = listen();
    await outcomeOf(Connectivity.stopLiveFitnessData(accessory, ['heartRate']), 100_000);

    expect(heard.events('LiveFitnessDataEvent', 'StopLiveFitnessDataEvent')).toEqual([]);
  });
});

describe('settings', () => {
  const write = (hex: string) =>
    outcomeOf(Connectivity.setAccessorySetting(accessory, fromHex(hex), {}));
  const read = (feature: number) => outcomeOf(Connectivity.getAccessorySetting(accessory, feature));

  test('a change on the band is reported as a whole record', async () => {
    // This time needs both 32-bit halves: 300 in the low one, written `ac 02`, and 1 in the high
    // one. A lost or swapped half would show in the bytes.
    simulatedPhone.clock.set(2 ** 32 + 300);
    const heard = listen();
    band.changeSetting('HAPTICS_V1', true);

    expect(heard.values('AccessorySettingEvent').map(toHex)).toEqual([
      '0d 0a 09 0a 05 08 ac 02 10 01 10 01 10 02 02 08 02',
    ]);
    expect(band.isSwitchedOn('HAPTICS_V1')).toBe(true);
  });

  // A record is a length and a header, then a length and a body. The empty second body clears
  // feature 2. For feature 1, the user profile, the second write adds field 2 and changes field 3
  // from 1 to 2, while field 1 stays.
  test("a record replaces its feature's, a user profile only the fields it carries", async () => {
    await write('02 10 02 02 08 02');
    await write('02 10 02 00');
    await write('02 10 01 06 0a 02 08 05 18 01');
    await write('02 10 01 04 10 07 18 02');

    expect(toHex(await read(2))).toBe('02 10 02 00');
    expect(toHex(await read(1))).toBe('02 10 01 08 0a 02 08 05 10 07 18 02');
    expect(await read(3)).toBeNull();
  });

  // The first record has no body length, the second announces five bytes but has two, and the
  // third has a field that claims nine bytes beyond its body.
  test.each(['02 10 02', '02 10 02 05 08 02', '02 10 01 02 0a 09'])(
    '%s is refused',
    async (hex) => {
      expect(await write(hex)).toBe('INVALID_VALUE');
      expect(band.state().settings).toEqual({});
    },
  );
});

describe('states', () => {
  const setProfile = (value: number, deliverOnReconnect = false) =>
    outcomeOf(
      Connectivity.setIntState(accessory, 'ExerciseProfile', value, { deliverOnReconnect }),
    );

  // Without the option a write fails at once. With it, 2 and 4 are accepted and wait, while 5 is
  // turned down. The state stays 0 until the band is back, and 4 wins because it was queued last.
  test('what is to be delivered on reconnect waits for the band, in order', async () => {
    band.leaveReach();
    expect(await setProfile(1)).toBe('NOT_CONNECTED');
    expect(await setProfile(2, true)).toBe(true);
    expect(await setProfile(4, true)).toBe(true);
    expect(await setProfile(5, true)).toBe(false);
    expect(band.state().states.ExerciseProfile).toBe(0);

    band.enterReach();
    await pass(2000);
    expect(await outcomeOf(Connectivity.getIntState(accessory, 'ExerciseProfile'))).toBe(4);
  });

  // The reasons are bits that add up: muted gives 1, taking the band off makes it 1 + 8 = 9, and
  // unmuting leaves 8.
  test('the microphone tells why it captures nothing', () => {
    const heard = listen();
    band.mute(true);
    band.wear(false);
    band.mute(false);

    expect(heard.values('MicrophoneAudioCapturePossibleStateEvent')).toEqual([1, 9, 8]);
  });

  // The switch needs firmware 110 and the count of paired devices needs 120, so the middle row
  // supports one without the other.
  test.each([
    [100, 'UNSUPPORTED', 'UNSUPPORTED'],
    [110, true, 'UNSUPPORTED'],
    [120, true, 0],
  ])('the broadcast on firmware %i', async (version, isEnabled, pairedDevices) => {
    band.setFirmware(version);
    await outcomeOf(setBleBroadcastingEnabled(accessory, true));

    expect(await outcomeOf(getBleBroadcastingEnabled(accessory))).toBe(isEnabled);
    expect(await outcomeOf(getBleHeartRateBroadcastingPairedDevices(accessory))).toBe(
      pairedDevices,
    );
  });
});

// The second report has a known type but a level that is no number, and it is dropped as well.
// Just the session value reaches the listener, unchanged.
test('an event of an unknown type is dropped; an unknown session value is passed on', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const listener = vi.fn<() => void>();
  onTestFinished(addConnectivityEventListener(listener));

  band.report('TeleportEvent', 1);
  band.report('DeviceInformationEvent', { batteryLevel: 'low' });
  band.report('SessionEvent', 'Dozing');

  expect(listener).toHaveBeenCalledExactlyOnceWith({
    accessory,
    payloadType: 'SessionEvent',
    payloadValue: 'Dozing',
  });
});
