import { getStoredAccessory, hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import { createLogger } from '#platform/utilities';

import { oobeOtaManager } from './oobeOtaManager';
import { logFailure } from './telemetry';

const log = createLogger('OobeOrder');

/** Starts a new machine with the stored band, and then calls back. A failure is only logged. */
export async function startOtaIfNotYetStarted(onStarted?: () => void): Promise<void> {
  const band = await getStoredAccessory().catch(logFailure('Reading the stored band'));
  const state = oobeOtaManager.getCurrentState();

  if (state !== 'otaStateMachineCreatedState') {
    log.warn(
      `Called startOtaIfNotYetStarted with non otaStateMachineCreatedState state:${state} storedAccessory:${Boolean(band)}`,
    );
  } else if (band) {
    await oobeOtaManager.poke(band);
    onStarted?.();
  } else {
    log.warn('Called startOtaIfNotYetStarted without a stored accessory');
  }
}

/**
 * Whether to show the firmware page. It starts the check but doesn't wait for it, so a band that
 * wasn't checked yet gets the page.
 */
export async function shouldShowOtaCheckPage(onStarted?: () => void): Promise<boolean> {
  if (await hasUserSkippedStoredAccessoryPairing()) return false;

  startOtaIfNotYetStarted(onStarted).catch(logFailure('Starting the firmware check'));
  return oobeOtaManager.getCurrentState() !== 'otaNothingToDo';
}
