import { deviceInformationStore, type DeviceRecord } from '#connectivity/devices';
import { createLogger, describeError } from '#platform/utilities';

import { DeviceConstants } from './DeviceConstants';
import { LOG_TAG_CONSTANTS } from './log';
import { settingsMetrics } from './metrics';

const log = createLogger(LOG_TAG_CONSTANTS.oobeWorkflowTag);

export const isNocturoDevice = ({ namespace }: Pick<DeviceRecord, 'namespace'>): boolean =>
  namespace === DeviceConstants.deviceType;

/** The account's bedside devices. Empty when they can't be read. */
async function getBedsideDevices(): Promise<DeviceRecord[]> {
  try {
    const devices = await deviceInformationStore.getDevices();
    settingsMetrics.recordCounter('getDevices', 'SuccessRate', 1);
    return devices.filter(isNocturoDevice);
  } catch (error) {
    settingsMetrics.recordCounter('getDevices', 'SuccessRate', 0);
    log.error(`GetDevices failed while calling DIS: ${describeError(error)}`);
    return [];
  }
}

/** Whether the account has a bedside device. False if that can't be read. */
export const isOrvelSolvy = async (): Promise<boolean> => (await getBedsideDevices()).length > 0;
