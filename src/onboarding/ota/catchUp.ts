import type { Accessory } from '#connectivity/accessory';

import { isConnected } from './band/connection';
import { readFirmwareVersion } from './band/firmware';
import { getOtaDeviceInformation } from './band/getOtaDeviceInformation';
import { completeHop, resumeIfCharged, tryAgain } from './hopSteps';
import { ON_OVERRUN } from './machine/otaInputs';
import { findExceededLimit } from './machine/otaRules';
import { leadsOn } from './machine/otaTransitions';
import { otaDurations } from './otaDurations';
import type { OtaRun } from './OtaRun';
import { log, logFailure } from './telemetry';

/** The maximum of automatic retries. If the band is lost more often, there's another problem. */
const MOST_RETURNS = 3;

async function catchUpWithReturn(run: OtaRun, band: Accessory): Promise<void> {
  const isOutdated = run.machine.watch();
  if (!(await isConnected(band)) || isOutdated() || !run.isBandAway) return;

  if (run.returns < MOST_RETURNS) {
    run.returns += 1;
    return tryAgain(run, band);
  }
  run.isBandAway = false;
  run.machine.announce();
}

async function catchUpWithUpdate(run: OtaRun, band: Accessory): Promise<void> {
  const { machine } = run;
  const state = machine.state();
  const isOutdated = machine.watch();

  const isBandConnected = await isConnected(band);
  if (isOutdated()) return;

  if (!isBandConnected) {
    // In earlier phases, the lost connection may be a restart or a broken transfer. Only the band's
    // return shows which.
    const event = 'onDisconnectAfterTransmissionCompleted';
    if (leadsOn(event, state)) machine.send(event);
    return;
  }
  if (leadsOn('onOtaDone', state)) return completeHop(run, band, 'onOtaDone');

  const hasNewFirmware = (await readFirmwareVersion(band)) !== run.mostRecentFirmwareVersion;
  if (hasNewFirmware && !isOutdated()) await completeHop(run, band, 'onOtaFoundDone');
}

async function catchUpWithBattery(run: OtaRun, band: Accessory): Promise<void> {
  const isOutdated = run.machine.watch();
  const device = await getOtaDeviceInformation(band);
  if (device && !isOutdated()) await resumeIfCharged(run, band, device);
}

/** Asks the band for its progress, as a suspended application misses events. */
export async function catchUp(run: OtaRun, band: Accessory): Promise<void> {
  const state = run.machine.state();

  if (state === 'otaBatteryTooLowState') {
    await catchUpWithBattery(run, band);
  } else if (run.isBandAway) {
    await catchUpWithReturn(run, band).catch(logFailure('Asking whether the band is back'));
  } else if (leadsOn('onOtaDone', state) || leadsOn('onOtaFoundDone', state)) {
    await catchUpWithUpdate(run, band).catch(logFailure('Catching up with the band'));
  }
}

/** Ends a hop that has taken too long. The machine enters the error state of the present phase. */
export async function failIfOverrun(run: OtaRun, band: Accessory): Promise<void> {
  const { machine } = run;
  const event = ON_OVERRUN[machine.state()];
  const limit = findExceededLimit(machine.enteredAt(), otaDurations, Date.now());
  if (!event || limit === undefined) return;

  const isOutdated = machine.watch();
  const isBandConnected = await isConnected(band).catch(() => true);
  if (isOutdated()) return;

  log.error(`A single hop is not completed within ${limit} milliseconds`);
  log.warn(`Attempt to transit to an error state from ${machine.state()}`);
  run.isBandAway = !isBandConnected;
  machine.send(event);
}
