import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { pass, startMonitoring } from './monitoring.fixtures';

const { analytics, appState, band, bandWithScreen, bluetooth, log } = simulatedPhone;
const { messageBus, metrics, network, platform, steps, storage } = simulatedPhone;

const errors = () => log.messages({ level: 'error' });

/** Disconnects the band for 2 seconds, and waits until it has answered again. */
async function reconnect() {
  band.dropConnection();
  await pass(2100);
}

beforeEach(() => simulatedPhone.reset({ paired: true }));

describe('the connection', () => {
  test('is followed by the store, and a band that comes back starts a sync', async () => {
    const app = await startMonitoring();
    await app.initializeSyncManager([]);
    await pass(3000);
    expect(app.bandInStore()).toMatchObject({
      accessoryStatus: 'Connected',
      capabilities: { liveFitnessData: 'SUPPORTED' },
    });

    bluetooth.turnOff();
    await pass(100);
    expect(app.bandInStore()?.accessoryStatus).toBe('Disconnected');
    expect(app.lastSyncErrorStringIdBehaviorSubject.getValue()).toBe('BLUETOOTH_DISABLED');

    bluetooth.turnOn();
    await pass(5000);
    expect(app.bandInStore()?.accessoryStatus).toBe('Connected');
    expect(band.traces().map(({ cause }) => cause)).toEqual([
      'APP_FOREGROUNDED',
      'ACCESSORY_CONNECTED',
    ]);
  });

  test.each([
    ['Failed', 'NO_ACCESSORY_CONNECTED'],
    ['Released', 'NO_ACCESSORY_CONNECTED'],
    ['Disposed', 'NO_ACCESSORY_CONNECTED'],
    ['Created', 'NotAvailable'],
    ['TransportChanged', 'NotAvailable'],
    ['Unheard', 'NotAvailable'],
  ])('after "%s" the next error is %s', async (sessionEvent, error) => {
    const app = await startMonitoring();
    band.report('SessionEvent', sessionEvent);
    await pass(10);
    expect(app.lastSyncErrorStringIdBehaviorSubject.getValue()).toBe(error);
  });

  test('is announced, and once more only with the internet', async () => {
    await startMonitoring();
    network.goOffline();
    await reconnect();
    expect(analytics.events('accessory_connected')).toHaveLength(2);
    expect(analytics.events('accessory_connected_with_internet')).toHaveLength(1);
  });

  test('a band that answers nothing holds up neither the start nor its status', async () => {
    band.silence('getDeviceInformation');
    band.silence('getFirmwareInformation');
    const app = await startMonitoring();
    expect(app.bandInStore()?.accessoryStatus).toBe('Connected');
  });

  test('the session is monitored though the start could not ask for the status', async () => {
    band.refuse('getAccessoryStatus', 1);
    const app = await startMonitoring();
    band.needAttention();
    await pass(10);
    expect(app.message()?.show).toBe(true);
  });
});

describe("the band's reports", () => {
  test('battery, microphone and a firmware update reach the store', async () => {
    band.setFirmware(110);
    const app = await startMonitoring();

    band.setBattery(5, 'CHARGING');
    band.mute(true);
    void app.Connectivity.performOnDemandDeviceFirmwareUpdate(band.accessory);
    await pass(1000);
    expect(app.bandInStore()).toMatchObject({
      deviceInformation: { batteryLevel: 5, batteryStatus: 'CHARGING' },
      micStatus: 'Off',
      firmwareInformation: { version: 110 },
      firmwareUpdateStatus: { type: 'InProgress' },
    });

    await pass(7000);
    expect(app.bandInStore()?.firmwareInformation?.version).toBe(120);
  });

  test('a recording that ends while the band is away is not shown as going on', async () => {
    const app = await startMonitoring();
    band.setStates({ AudioCaptureOngoing: true });
    await pass(10);
    expect(app.bandInStore()?.audioCaptureOngoing).toBe(true);

    band.dropConnection();
    band.setStates({ AudioCaptureOngoing: false });
    await pass(3000);
    expect(app.bandInStore()).toMatchObject({
      accessoryStatus: 'Connected',
      audioCaptureOngoing: null,
    });
  });

  test('a new firmware shows although the band refuses the first question after its restart', async () => {
    band.setFirmware(110);
    const app = await startMonitoring();
    void app.Connectivity.performOnDemandDeviceFirmwareUpdate(band.accessory);
    await pass(1000);
    band.refuse('getFirmwareInformation', 1);
    await pass(12_000);
    expect(app.bandInStore()?.firmwareInformation?.version).toBe(120);
  });

  test('live samples read no storage, and resume when the band ends them or comes back', async () => {
    const app = await startMonitoring();
    const onSample = vi.fn();
    app.addLiveFitnessDataListener('heartRate', onSample);

    for (const interrupt of [async () => {}, async () => band.endLiveData(), reconnect]) {
      await interrupt();
      await pass(500);
      onSample.mockClear();
      metrics.clear();
      await pass(3000);
      expect(onSample).toHaveBeenCalledTimes(3);
      expect(metrics.list('GetStoredAccessory')).toEqual([]);
    }
  });

  test('those of another band change nothing', async () => {
    const app = await startMonitoring();
    const before = app.getState();

    bandWithScreen.report('DeviceInformationEvent', bandWithScreen.deviceInformation());
    bandWithScreen.report('FirmwareUpdateStatusEvent', { state: 'InProgress' });
    bandWithScreen.report('SessionEvent', 'Disconnected');
    bandWithScreen.report('AccessorySessionEvent', 'AttentionRequired');
    await pass(100);
    expect(app.getState()).toBe(before);
  });

  test('an unknown log type fails that event alone', async () => {
    await startMonitoring();
    band.report('AccessoryLogEvent', { logType: 7 });
    band.report('AccessoryLogEvent', { logType: 1 });
    await pass(10);
    expect(errors()).toEqual([
      expect.stringContaining('Unsupported log type number received from accessory: 7'),
    ]);
    expect(log.messages()).toContainEqual(expect.stringContaining('RosselCrashLogType'));
  });

  test('count as a session in the background only', async () => {
    await startMonitoring();
    band.setBattery(70);
    await pass(10);
    appState.set('background');
    band.setBattery(69);
    await pass(10);
    expect(metrics.values('SessionStarted', 'Count')).toEqual([1]);
  });

  test('a request for its records is measured', async () => {
    const app = await startMonitoring();
    band.leaveReach();
    await expect(app.getAllFitnessData(band.accessory)).rejects.toThrow('NOT_CONNECTED');
    expect(metrics.values('getAllFitnessData', 'SuccessRate')).toEqual([0]);
  });
});

describe("the session's health", () => {
  test.each([
    { trouble: band.loseKeys, reason: 'SessionUnhealthy', allowAppUsage: 'Allowed' },
    { trouble: band.needAttention, reason: 'AttentionRequired', allowAppUsage: 'Blocked' },
  ])('$reason shows the message, also after a restart', async ({ trouble, ...message }) => {
    let app = await startMonitoring();
    trouble();
    await pass(10);
    expect(app.message()).toEqual({ show: true, ...message });
    expect(app.bandInStore()?.accessoryStatus).toBe('Disconnected');

    app = await startMonitoring();
    await pass(3000);
    expect(app.message()).toEqual({ show: true, ...message });
    expect(app.bandInStore()?.accessoryStatus).toBe('Disconnected');

    band.pair();
    await pass(10);
    expect(app.message()?.show).toBe(false);
    expect(await app.getStoredSessionHealth()).toEqual({ state: 'Healthy' });
  });

  test('an unhealthy one counts 1 for its reason and 0 for the others', async () => {
    await startMonitoring();
    band.turnUnhealthy('LinkLost');
    await pass(10);
    const counted = metrics.list('SessionUnhealthyReason').map((one) => [one.metric, one.value]);
    expect(counted).toEqual([
      ['KeysMissing', 0],
      ['BondLost', 0],
      ['LinkLost', 1],
      ['ConnectionKeepsFailing', 0],
    ]);
  });

  test('blocks nobody for a band that was removed before the phone had answered', async () => {
    const app = await startMonitoring();
    band.needAttention();
    await pass(10);
    appState.set('background');
    const stop = steps.stopAfter('Connectivity.getAccessorySessionStatus');
    appState.set('active');
    await pass(10);
    const removal = app.unpairStoredAccessory();
    await pass(100);
    await removal;
    const removed = app.getState().common;
    expect(app.message()?.show).toBe(false);

    stop.goOn();
    await pass(100);
    expect(app.getState().common).toBe(removed);
    expect(await app.getStoredSessionHealth()).toEqual({ state: 'Unknown' });
  });

  test('is passed over without device information, until the next return to the front', async () => {
    const app = await startMonitoring();
    await app.removeStoredAccessoryDeviceInforamtion();
    band.needAttention();
    appState.set('background');
    await pass(10);
    expect(app.message()?.show).toBe(false);

    appState.set('active');
    await pass(10);
    expect(app.message()?.show).toBe(true);
  });
});

describe('a band that has just been stored', () => {
  const deviceChanges = () => messageBus.messages().map(({ payload }) => JSON.parse(payload));

  /** Starts with a band that is paired with the phone, but unknown to the application. */
  async function startWithUnknownBand() {
    simulatedPhone.reset({ onboarded: true });
    bandWithScreen.pair();
    const app = await startMonitoring();
    await app.removeAllStoredAccessoryData(bandWithScreen.accessory);
    return app;
  }

  test.each([
    { when: 'at once', isAway: false },
    { when: 'once it has come back', isAway: true },
  ])('is asked about itself, and announced once: $when', async ({ isAway }) => {
    const app = await startWithUnknownBand();
    if (isAway) bandWithScreen.dropConnection();
    await app.setStoredAccessory(bandWithScreen.accessory);
    await pass(isAway ? 2100 : 100);

    expect(app.bandInStore()).toMatchObject({
      accessoryStatus: 'Connected',
      deviceInformation: bandWithScreen.deviceInformation(),
      firmwareInformation: { version: 120 },
      capabilities: { hapticFeedback: 'SUPPORTED', liveFitnessData: 'SUPPORTED' },
    });
    expect(await app.getStoredSessionHealth()).toEqual({ state: 'Healthy' });

    bandWithScreen.dropConnection();
    await pass(2100);
    expect(deviceChanges()).toMatchObject([
      { name: 'Add', deviceSerialNumber: bandWithScreen.serialNumber },
    ]);
  });

  test('leaves nothing behind when it is removed before its answer has come', async () => {
    const app = await startWithUnknownBand();
    const stop = steps.stopAfter('Connectivity.getFirmwareInformation');
    await app.setStoredAccessory(bandWithScreen.accessory);
    await pass(100);
    const removal = app.unpairStoredAccessory();
    await pass(100);
    await removal;
    stop.goOn();
    await pass(100);

    expect(await app.getStoredAccessoryDeviceInformation()).toBeNull();
    expect(deviceChanges()).toEqual([]);
  });
});

describe('the gap between connections', () => {
  const KEY = `LastSyncTime${band.accessory.identifier}`;
  const gaps = () =>
    metrics
      .list()
      .filter(({ methodName }) => methodName.startsWith('SyncGapDurationInMillis'))
      .map(({ methodName, value }) => [methodName, value]);

  test.each([
    { version: 33, methods: ['SyncGapDurationInMillis', 'SyncGapDurationInMillis.Companion'] },
    { version: 25, methods: ['SyncGapDurationInMillis'] },
  ])('is measured from the second on, on Android $version', async ({ version, methods }) => {
    platform.set('android', { version });
    await startMonitoring();
    expect(gaps()).toEqual([]);

    await reconnect();
    expect(gaps()).toEqual(methods.map((method) => [method, 2100]));
  });

  test('a time in the future is reported, and replaced', async () => {
    storage.set(KEY, String(Date.now() + 60_000));
    await startMonitoring();

    expect(gaps()).toEqual([]);
    expect(errors()).toEqual([
      expect.stringMatching(/^recordSyncGapDurationMetric error: .*exceeds current sync time/),
    ]);
    expect(Number(storage.get(KEY))).toBe(Date.now() - 100);
  });
});
