import {
  addConnectivityEventListener,
  Connectivity,
  isStoredAccessory,
  type Accessory,
} from '#connectivity/accessory';
import { rivuzeLifecycleManager, type LifecycleState } from '#core/lifecycle';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { AppUpdateModule } from './AppUpdateModule';

const NAME = 'AppUpdate.EventHandler';

type FirmwareDecision =
  | { shouldUpdate: true }
  | { shouldUpdate: false; reason: 'notOnMainExperience' | 'firmwareVersionNotExceed' };

const log = createLogger(NAME);
const { recordCounter } = createMetrics({ serviceName: NAME });

let checkedFirmware: number | undefined;

function shouldUpdateForFirmware(
  firmwareVersion: number,
  { maximumVersion }: { maximumVersion: number },
  lifecycleState: LifecycleState,
): FirmwareDecision {
  if (lifecycleState !== 'mainExperience') {
    return { shouldUpdate: false, reason: 'notOnMainExperience' };
  }
  if (firmwareVersion > maximumVersion) return { shouldUpdate: true };
  return { shouldUpdate: false, reason: 'firmwareVersionNotExceed' };
}

/**
 * Checks for an update. This is urgent if the firmware is new, but not if the same band connects
 * again.
 */
function checkForUpdate(firmwareVersion: number): Promise<void> {
  const isUrgent = firmwareVersion !== checkedFirmware;
  checkedFirmware = firmwareVersion;
  return AppUpdateModule.checkAndNotify({ isUrgent });
}

async function followConnection(band: Accessory): Promise<void> {
  if (!(await isStoredAccessory(band, NAME))) return;

  const { version } = await Connectivity.getFirmwareInformation(band);
  const { deviceType } = await Connectivity.getDeviceInformation(band);
  const supported = await Connectivity.getSupportedFirmwareVersions(deviceType);
  const lifecycleState = rivuzeLifecycleManager.getCurrentState();
  const decision = shouldUpdateForFirmware(version, supported, lifecycleState);

  if (decision.shouldUpdate) {
    await checkForUpdate(version);
  } else {
    log.debug(`No update needed: ${decision.reason}`);
    recordCounter('conditionalUpdate', `shouldNotUpdate.${decision.reason}`);
  }
  recordCounter('conditionalUpdate', 'shouldUpdate', Number(decision.shouldUpdate));
}

/** Asks for an update when a band connects whose firmware is newer than this build knows. */
export function registerConnectivityEventForAppUpdate(): void {
  addConnectivityEventListener((event) => {
    if (event.payloadType !== 'SessionEvent' || event.payloadValue !== 'Connected') return;
    followConnection(event.accessory).catch((error: unknown) =>
      log.warn(`Failed to determine if an update is needed: ${describeError(error)}`),
    );
  });
}
