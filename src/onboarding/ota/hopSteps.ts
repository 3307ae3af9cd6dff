// The steps of a hop that need the band. None rejects. If the machine has moved on before an
// answer, that answer is dropped.

import { Connectivity, type Accessory, type DeviceInformation } from '#connectivity/accessory';
import { executeWithTimeout, getErrorCode } from '#platform/utilities';

import { waitForConnection } from './band/connection';
import { checkFirmware, isHopOptional, type Verdict } from './band/firmware';
import { getOtaDeviceInformation } from './band/getOtaDeviceInformation';
import { isBatteryGood } from './machine/otaRules';
import { otaDurations } from './otaDurations';
import type { OtaRun } from './OtaRun';
import { increaseNumberOfHopsDone } from './stored';
import { logFailure, oobeMetrics, recordOptionalHop } from './telemetry';

const isOutOfReach = (error: unknown) => getErrorCode(error) === 'NOT_CONNECTED';

/**
 * Whether a lost connection may be a restart of the band. A transfer from before the application's
 * restart may be ending now. This is only assumed once.
 */
function mayBeRebooting(run: OtaRun, error: unknown): boolean {
  if (run.hasAwaitedReboot || !isOutOfReach(error)) return false;
  run.hasAwaitedReboot = true;
  return true;
}

function checkAgain(run: OtaRun, band: Accessory, versionBefore?: number): Promise<void> {
  run.machine.send('onRetryCheckingVersion');
  return doInitialCheck(run, band, versionBefore);
}

/**
 * Starts a hop, or finds that none is needed. After a hop, the version must differ from
 * `versionBefore`.
 */
export async function doInitialCheck(
  run: OtaRun,
  band: Accessory,
  versionBefore?: number,
): Promise<void> {
  const { machine } = run;
  const isOutdated = machine.watch();

  // After a restart of the band or the application, the band needs a while to connect.
  const wasConnected = await waitForConnection(band, otaDurations.maxUnknownWaitingMillis);
  if (isOutdated()) return;

  let verdict: Verdict;
  try {
    verdict = await checkFirmware(band);
  } catch (error) {
    logFailure('Checking the firmware')(error);
    if (isOutdated()) return;
    if (wasConnected && mayBeRebooting(run, error)) return checkAgain(run, band, versionBefore);
    run.isBandAway = !wasConnected || isOutOfReach(error);
    return machine.send('onErrorCheckingUpdate');
  }
  if (isOutdated()) return;

  run.mostRecentFirmwareVersion = verdict.version;
  if (verdict.type === 'allowed') {
    run.currentHopSkippable = 'UNKNOWN';
    oobeMetrics.recordCounter('oobeOtaExitCondition', 'firmwareVersion', verdict.version);
    return machine.send('onVersionAllowed');
  }
  if (versionBefore !== undefined && verdict.version === versionBefore) {
    return machine.send('onVersionUnchanged');
  }

  const isOptional = verdict.type === 'notAllowed' && (await isHopOptional(band, verdict.window));
  if (isOutdated()) return;

  run.currentHopSkippable = isOptional ? 'YES' : 'NO';
  machine.send('onVersionNotAllowed');
  await startOta(run, band);
}

/** Leaves an error state. */
export function tryAgain(run: OtaRun, band: Accessory): Promise<void> {
  run.isBandAway = false;
  run.machine.send('onRetry');
  return doInitialCheck(run, band);
}

async function startOta(
  run: OtaRun,
  band: Accessory,
  justReported?: DeviceInformation,
): Promise<void> {
  const { machine } = run;
  const isOutdated = machine.watch();

  const device = justReported ?? (await getOtaDeviceInformation(band));
  if (isOutdated()) return;
  // The band may not answer because it's restarting with another version.
  if (!device) run.mostRecentFirmwareVersion = undefined;
  if (!device || !isBatteryGood(device)) return machine.send('onBatteryTooLow');

  try {
    // This has no time limit of its own, only the hop's, as the image is downloaded first.
    await Connectivity.performOnDemandDeviceFirmwareUpdate(band);
    if (!isOutdated()) machine.send('onStartOta');
  } catch (error) {
    logFailure('Starting the update')(error);
    if (isOutdated()) return;
    if (mayBeRebooting(run, error)) return checkAgain(run, band);
    if (getErrorCode(error) === 'BATTERY_TOO_LOW') return machine.send('onBatteryTooLow');
    run.isBandAway = isOutOfReach(error);
    machine.send('onErrorStartOta');
  }
}

/** Continues a hop that is waiting for the battery, if this report shows enough charge. */
export async function resumeIfCharged(
  run: OtaRun,
  band: Accessory,
  device: DeviceInformation,
): Promise<void> {
  if (run.machine.state() !== 'otaBatteryTooLowState' || !isBatteryGood(device)) return;

  // A band that didn't answer may need no update at all, so it's checked again.
  if (run.mostRecentFirmwareVersion === undefined) return checkAgain(run, band);

  run.machine.send('onRetryCheckingBattery');
  return startOta(run, band, device);
}

/**
 * Completes a hop after the band's restart. The next check decides whether another one is needed.
 */
export async function completeHop(
  run: OtaRun,
  band: Accessory,
  event: 'onOtaDone' | 'onOtaFoundDone',
): Promise<void> {
  if (run.currentHopSkippable === 'YES') recordOptionalHop(true, run.skippedByUser);
  else oobeMetrics.recordCounter('oobeOTAForcedHopCompleted', 'Count');
  run.currentHopSkippable = 'UNKNOWN';
  run.machine.send(event);

  const isOutdated = run.machine.watch();
  await executeWithTimeout(increaseNumberOfHopsDone).catch(logFailure('Counting the hop'));
  if (!isOutdated()) await doInitialCheck(run, band, run.mostRecentFirmwareVersion);
}
