import {
  Connectivity,
  mapDeviceType,
  removeAllStoredAccessoryData,
  setStoredAccessory,
  type Accessory,
  type OrvelDeviceName,
} from '#connectivity/accessory';
import { reopenOnboarding } from '#onboarding/entry';
import { startOtaIfNotYetStarted } from '#onboarding/ota';
import {
  createOOBEContextDataChange,
  logFailure,
  refreshOOBEFeature,
  setChosenDeviceName,
  updateOOBEData,
} from '#onboarding/progress';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { executeWithTimeout, retry } from '#platform/utilities';

import { POST_LINK_RESULTS, type PostLinkResult } from '../machine/vocabulary';
import { pairingDurations } from '../pairingDurations';
import { count } from './telemetry';
import { forgetUnstoredBand } from './unstoredBand';

type Finding =
  | { result: 'Success'; model: OrvelDeviceName }
  | { result: Exclude<PostLinkResult, 'Success'> };

/** Asks the band several times, as a short loss of the connection is no reason for a reset. */
function ask<Answer>(question: () => Promise<Answer>): Promise<Answer | void> {
  return retry(() => executeWithTimeout(question, pairingDurations.answer), {
    retries: 2,
    minTimeout: pairingDurations.askAgain,
  }).catch(logFailure('Examining the linked band'));
}

async function doPostLinkActionsForResult(band: Accessory): Promise<Finding> {
  try {
    await setStoredAccessory(band);
  } catch (error) {
    logFailure('Storing the linked band')(error);
    return { result: 'StorageFailed' };
  }

  const [device, firmware] = await Promise.all([
    ask(() => Connectivity.getDeviceInformation(band)),
    ask(() => Connectivity.getFirmwareInformation(band)),
    forgetUnstoredBand().catch(logFailure('Forgetting the note of the band')),
  ]);
  if (!device) return { result: 'NoDeviceInformation' };
  if (!firmware) return { result: 'NoFirmwareInformation' };

  const model = mapDeviceType(device.deviceType);
  return model === 'unknown' ? { result: 'UnknownDeviceType' } : { result: 'Success', model };
}

function savePairingRequiredReset(isRequired: boolean): Promise<void> {
  return updateOOBEData([
    createOOBEContextDataChange('pairingInformation', 'requiresReset', isRequired),
  ]);
}

function beginOtaCheck(): Promise<void> {
  return startOtaIfNotYetStarted(() =>
    sendAppDomainLogEvent('oobe_ota_manager_start_post_pairing'),
  );
}

async function adopt(model: OrvelDeviceName): Promise<void> {
  await Promise.all([
    // The paired model is stored, as it may differ from the chosen one: the scan lists every model.
    setChosenDeviceName(model).catch(logFailure('Noting the paired model')),
    savePairingRequiredReset(false),
    // From now on, a start continues with onboarding. This isn't done earlier, as people who are
    // set up should get home until there's a new band.
    reopenOnboarding().catch(logFailure('Noting that the new band is being set up')),
  ]);
  refreshOOBEFeature().catch(logFailure('Refreshing the features after pairing'));
  beginOtaCheck().catch(logFailure('Starting the firmware check'));
}

/** Removes a band that couldn't be paired completely. */
async function reject(band: Accessory, wasStored: boolean): Promise<void> {
  if (wasStored) await savePairingRequiredReset(true);
  count('UnlinkAfterFailure');
  Connectivity.unlinkAccessory(band).catch(logFailure('Unlinking the band'));
  if (wasStored) await removeAllStoredAccessoryData(band).catch(logFailure('Removing the band'));
}

/** Stores and checks the linked band, and keeps it or disconnects from it. It never rejects. */
export async function executePostLinkActions(band: Accessory): Promise<PostLinkResult> {
  const finding = await doPostLinkActionsForResult(band);
  for (const result of POST_LINK_RESULTS)
    count(`PostLink.${result}`, Number(result === finding.result));

  if (finding.result === 'Success') await adopt(finding.model);
  else await reject(band, finding.result !== 'StorageFailed');
  return finding.result;
}
