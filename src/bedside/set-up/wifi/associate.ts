import { Endpoint } from '#bedside/alarms';
import {
  DeviceConstants,
  getRetryOptions,
  getSideOfBedInfo,
  LOG_TAG_CONSTANTS,
  oobeMetrics,
  OrvelSettingsServiceClient,
  SETTING_KEY_MAP,
  setTimeOfOOBE,
} from '#bedside/device';
import {
  deviceDiscovery,
  deviceInformationStore,
  emitDeviceAddedEvent,
} from '#connectivity/devices';
import { saveUserPairedOrvelSolvy } from '#connectivity/removal';
import { getState } from '#core/store';
import { Authentication } from '#platform/authentication';
import {
  createLogger,
  describeError,
  executeWithTimeout,
  monotonicNow,
  retry,
} from '#platform/utilities';

import type { SetUpFailure } from '../flow/machine/SetUpState';
import { setUpDurations } from '../flow/setUpDurations';
import { setLightLater } from './waitingLights';
import { setWakeLightTarget } from './wakeLight';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);
const { recordCounter, recordDuration } = oobeMetrics;

const logFailure = (what: string) => (error: unknown) =>
  log.error(`${what} failed: ${describeError(error)}`);

/** Adds the device to the account, and answers its id there. A repeat does no harm. */
async function createAssociationAPI(identifier: string): Promise<string | undefined> {
  const device = { namespace: DeviceConstants.deviceType, identifier };
  const { deviceDetails } = await executeWithTimeout(
    () => retry(() => deviceDiscovery.reportDiscovery(device), getRetryOptions()),
    setUpDurations.serviceAnswer,
  );
  return deviceDetails.deviceAccountId;
}

async function createAssociation(serialNumber: string): Promise<string | undefined> {
  log.info('Creating association');
  const startedAt = monotonicNow();
  const accountId = await createAssociationAPI(serialNumber).catch(logFailure('ReportDiscovery'));
  if (!accountId) recordCounter('CreateAssociation', 'FailureCount', 1);
  recordCounter('CreateAssociation', 'SuccessRate', accountId ? 1 : 0);
  recordDuration('CreateAssociation', 'Latency', monotonicNow() - startedAt);
  return accountId ?? undefined;
}

/**
 * Saves the side of the bed. Nothing waits for this, and the settings can change it at any time.
 */
async function saveSideOfBed(deviceAccountId: string): Promise<void> {
  const side = getSideOfBedInfo(getState());
  if (!side) return;
  const saving = new OrvelSettingsServiceClient().setSetting(
    'devices',
    deviceAccountId,
    SETTING_KEY_MAP.DEVICE_SIDE_OF_BED,
    side,
  );
  const isSaved = await saving.then(() => true, logFailure('Saving the side of bed'));
  recordCounter('SetSideOfBedSetting', 'SuccessRate', isSaved ? 1 : 0);
}

/** Tells other parts of the application about the new device. */
async function announce(serialNumber: string): Promise<void> {
  await executeWithTimeout(() => deviceInformationStore.refreshAndGetDevices()).catch(
    logFailure('Refreshing the devices'),
  );
  await saveUserPairedOrvelSolvy().catch(logFailure('Noting the new device'));
  // This comes first, because the feed's cards depend on it.
  await setTimeOfOOBE(Date.now());
  emitDeviceAddedEvent(DeviceConstants.deviceType, serialNumber);
}

/** Adds a device that is in the Wi-Fi to the account. Answers the failure, if any. */
export async function associate(serialNumber: string): Promise<SetUpFailure | undefined> {
  const personId = await Authentication.getCurrentPersonId();
  const deviceAccountId = await createAssociation(serialNumber);
  // If the person has signed out meanwhile, the device must not go to the next account.
  const isSamePerson = personId === (await Authentication.getCurrentPersonId());
  if (!deviceAccountId || !isSamePerson) return 'notAssociated';
  await announce(serialNumber);
  void saveSideOfBed(deviceAccountId);

  try {
    await setWakeLightTarget(new Endpoint(serialNumber, DeviceConstants.deviceType));
    return undefined;
  } catch (error) {
    logFailure('Setting the wake-up light')(error);
    await setLightLater(serialNumber).catch(logFailure('Noting the wake-up light'));
    return 'noWakeLight';
  }
}
