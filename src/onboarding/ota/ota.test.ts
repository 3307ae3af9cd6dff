import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { band, bandWithScreen, experiments, metrics, steps, storage } = simulatedPhone;

const EXPERIMENT = 'RIVUZE_APP_PLATFORM_292269';
const HOP_MS = 9000;
const HOP_LIMIT_MS = 15 * 60_000;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const counted = (method: string) => metrics.values(method, 'Count');

async function launchOta() {
  const app = await launch(async () => ({
    ...(await import('#connectivity/accessory')),
    ...(await import('#core/store')),
    ...(await import('.')),
  }));
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  const manager = app.oobeOtaManager;
  return { ...app, manager, state: manager.getCurrentState };
}

/**
 * Starts with a band of this firmware, and waits for a second. If it needs an update, the transfer
 * is running by then.
 */
async function start(firmware: number, prepare?: () => unknown) {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  band.setFirmware(firmware);
  prepare?.();
  const ota = await launchOta();
  await ota.restoreStoredAccessory();
  void ota.startOtaIfNotYetStarted();
  await pass(1000);
  return ota;
}

describe('hops', () => {
  test('a band two images behind takes a forced hop and an optional one', async () => {
    const { manager, state, getNumberOfHopsDone } = await start(100);
    manager.addOtaStateListener(() => {
      throw new Error('A broken listener');
    });
    const seen: string[] = [];
    manager.addOtaStateListener((_, current) => seen.push(current));
    expect([state(), manager.getCurrentHopSkippable()]).toEqual(['otaTransmitting', 'NO']);

    await pass(HOP_MS);
    expect(manager.getCurrentHopSkippable()).toBe('YES');
    await pass(HOP_MS);

    expect([seen.at(-1), band.state().firmware]).toEqual(['otaNothingToDo', 120]);
    expect(await getNumberOfHopsDone()).toBe(2);
    expect(counted('oobeOTAForcedHopCompleted')).toEqual([1]);
    expect(counted('oobeOTAOptionalHopCompletedBeforeUserAction')).toEqual([1]);
    expect(metrics.values('oobeOtaDurations', 'RebootingTime')).toEqual([4000, 4000]);
    expect(metrics.values('oobeOtaExitCondition', 'firmwareVersion')).toEqual([120]);
  });

  test.each([
    ['"T1"', () => experiments.setTreatment(EXPERIMENT, 'T1')],
    ['unreachable', () => steps.refuse('RivuzeCohortix.getTreatmentAndRecordTrigger')],
  ])('the last hop is forced when the experiment is %s', async (_what, prepare) => {
    const { manager, state } = await start(110, prepare);
    expect([state(), manager.getCurrentHopSkippable()]).toEqual(['otaTransmitting', 'NO']);
  });

  test('a hop that leaves the version as it was is not repeated', async () => {
    const { state } = await start(100);
    await pass(5000);
    expect(state()).toBe('otaWaitingReconnectionAfterTransmissionCompleted');
    band.setFirmware(100);

    await pass(HOP_MS);
    expect(state()).toBe('otaIllegalState');
  });

  test("another band's events don't count", async () => {
    const { state } = await start(100);
    bandWithScreen.report('SessionEvent', 'Disconnected');
    await pass(10);
    expect(state()).toBe('otaTransmitting');
  });

  test.each([0, 2200, 2500, 2600, 5000])('a restart %i ms into a hop ends well', async (ms) => {
    await start(110);
    await pass(ms);
    const { manager, state, startOtaIfNotYetStarted } = await launchOta();
    void startOtaIfNotYetStarted();

    await pass(2 * HOP_MS);
    expect([state(), manager.getErrorCount()]).toEqual(['otaNothingToDo', 0]);
  });
});

describe('the battery', () => {
  test('is waited for, however long, whatever the stored copy says', async () => {
    const { manager, state } = await start(110, () => band.setBattery(10));
    await pass(2 * HOP_LIMIT_MS);
    expect(state()).toBe('otaBatteryTooLowState');

    band.setBattery(10, 'CHARGING');
    await pass(1000);
    void manager.poke(band.accessory);
    await pass(HOP_MS);
    expect([state(), manager.getErrorCount()]).toEqual(['otaNothingToDo', 0]);
  });

  test('of a band that tells nothing counts as low, until it does', async () => {
    const { state } = await start(120, () => {
      storage.set('StoredAccessoryDeviceInformation', '{');
      band.refuse('getDeviceInformation', 2);
    });
    expect(state()).toBe('otaBatteryTooLowState');

    band.setBattery(80);
    await pass(1000);
    expect(state()).toBe('otaNothingToDo');
  });
});

describe('errors', () => {
  test.each([
    ['otaErrorCheckingUpdateAvailabilityState', () => band.refuse('getFirmwareInformation', 1)],
    ['otaErrorStartDownloadingState', () => band.refuse('performOnDemandDeviceFirmwareUpdate', 1)],
    ['otaDownloadingError', () => band.refuse('InProgress', 1)],
    ['otaTransmissionCompletedWithError', () => band.failNextTransfer()],
  ])('%s is left by a retry, which keeps the count', async (errorState, prepare) => {
    const { manager, state } = await start(110, prepare);
    await pass(HOP_MS);
    expect(state()).toBe(errorState);

    void manager.retry();
    await pass(HOP_MS);
    expect([state(), manager.getErrorCount()]).toEqual(['otaNothingToDo', 1]);
  });

  test('a retry waits for the band, but not for ever', async () => {
    const { manager, state } = await start(110);
    band.leaveReach();
    await pass(10);
    void manager.retry();
    await pass(59_000);
    expect([state(), manager.getErrorCount()]).toEqual(['otaUnknown', 1]);
    await pass(2000);
    expect(manager.getErrorCount()).toBe(2);

    void manager.retry();
    await pass(20_000);
    band.enterReach();
    await pass(2 * HOP_MS);
    expect([state(), manager.getErrorCount()]).toEqual(['otaNothingToDo', 2]);
  });

  test.each([
    ['performOnDemandDeviceFirmwareUpdate', 'otaErrorStartDownloadingState'],
    ['InProgress', 'otaDownloadingError'],
    ['Completed', 'otaTransmissionCompletedWithError'],
    ['Disconnected', 'otaErrorDisconnecting'],
    ['Connected', 'otaErrorReconnecting'],
  ] as const)('a hop that hangs before %s ends the wait for it in %s', async (step, errorState) => {
    const { state, waitForRunningOta } = await start(110, () => band.silence(step));
    const onEnd = vi.fn();
    void waitForRunningOta().then(onEnd);

    await pass(HOP_LIMIT_MS - 90_000);
    expect(onEnd).not.toHaveBeenCalled();
    await pass(60_000);
    expect(onEnd).toHaveBeenCalled();
    expect(state()).toBe(errorState);
  });

  test('a late poke finds a hop done whose events were missed', async () => {
    const { manager, state } = await start(110, () => band.silence('Completed'));
    await pass(2 * HOP_LIMIT_MS);
    band.setFirmware(120);

    void manager.poke(band.accessory);
    await pass(1000);
    expect([state(), manager.getErrorCount()]).toEqual(['otaNothingToDo', 0]);
  });
});

describe('within onboarding', () => {
  test('a newly paired band starts afresh', async () => {
    const ota = await start(120);
    expect(await ota.shouldShowOtaCheckPage()).toBe(false);

    bandWithScreen.enterReach();
    bandWithScreen.pair();
    bandWithScreen.setFirmware(110);
    await ota.setStoredAccessory(bandWithScreen.accessory);
    const onStarted = vi.fn();
    void ota.startOtaIfNotYetStarted(onStarted);
    expect(await ota.shouldShowOtaCheckPage(onStarted)).toBe(true);

    await pass(HOP_MS);
    expect(bandWithScreen.state().firmware).toBe(120);
    expect(onStarted).toHaveBeenCalledOnce();
  });

  test('a check that was waiting at a reset starts no update', async () => {
    const { manager, state } = await start(100, () => band.delay('getFirmwareInformation', 5000));
    manager.reset();
    await pass(HOP_MS * 2);
    expect([state(), band.state().firmware]).toEqual(['otaStateMachineCreatedState', 100]);
  });

  test('who has skipped pairing gets no page', async () => {
    const ota = await launchOta();
    expect(await ota.shouldShowOtaCheckPage()).toBe(true);
    await ota.setHasUserSkippedStoredAccessoryPairing(true);
    expect(await ota.shouldShowOtaCheckPage()).toBe(false);
  });

  test('a postponed hop counts as 0 while it is open, and as 1 when it is done', async () => {
    const ota = await start(110);
    ota.manager.setOptionalOTASkippedByUser(true);
    ota.reportOptionalOTAMetricsAtOOBEEnd();

    const connectedAtEnd = ota.waitForRunningOta().then(band.isConnected);
    await pass(HOP_MS);
    ota.reportOptionalOTAMetricsAtOOBEEnd();

    expect(await connectedAtEnd).toBe(true);
    expect(counted('oobeOTAOptionalHopCompleted')).toEqual([0, 1]);
    expect(counted('oobeOTAOptionalHopCompletedAfterSkip')).toEqual([0, 1]);
  });
});
