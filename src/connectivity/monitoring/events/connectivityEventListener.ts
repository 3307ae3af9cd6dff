import {
  isStoredAccessory,
  setStoredAccessoryDeviceInformation,
  type ConnectivityEvent,
} from '#connectivity/accessory';
import {
  processLiveFitnessData,
  processLiveFitnessDeviceInfo,
  processStopLiveFitnessData,
} from '#connectivity/live-fitness';
import { commonAccessorySetFirmwareUpdateStatus, dispatch, getState } from '#core/store';

import { log, logFailureOf, TAG } from '../log';
import { handleBluetoothEventForAppSessionMetric } from '../metrics';
import { handleSessionEvent } from './handleSessionEvent';

const LOG_TYPES = ['RosselDeviceLogType', 'RosselCrashLogType'];

function nameLogType(logType: number): string {
  const name = LOG_TYPES[logType];
  if (name) return name;
  throw new RangeError(`Unsupported log type number received from accessory: ${logType}`);
}

async function isOfStoredBand({ payloadType, accessory }: ConnectivityEvent): Promise<boolean> {
  // A scan reports all bands nearby, not an event of one.
  if (payloadType === 'ScannerEvent') return false;
  if (payloadType !== 'LiveFitnessDataEvent') return isStoredAccessory(accessory, TAG);

  // A live sample comes each second, which is too often to read the phone's storage.
  return getState().common?.accessory.accessory?.identifier === accessory.identifier;
}

async function handle({ payloadType, accessory, payloadValue }: ConnectivityEvent): Promise<void> {
  switch (payloadType) {
    case 'SessionEvent':
      return handleSessionEvent(accessory, payloadValue);

    case 'DeviceInformationEvent':
      processLiveFitnessDeviceInfo(payloadValue);
      return setStoredAccessoryDeviceInformation(payloadValue);

    case 'FirmwareUpdateStatusEvent':
      // Each step of a transfer is reported, but only the first changes the status.
      if (getState().common?.accessory.firmwareUpdateStatus.type === payloadValue.state) return;
      dispatch(commonAccessorySetFirmwareUpdateStatus({ type: payloadValue.state }));
      return;

    case 'AccessoryLogEvent':
      return log.info(`The band has a log of type ${nameLogType(payloadValue.logType)}`);

    case 'LiveFitnessDataEvent':
      return processLiveFitnessData(payloadValue);

    case 'StopLiveFitnessDataEvent':
      return processStopLiveFitnessData();

    default:
    // Other types of events have their own listeners.
  }
}

/** Updates the application with events of the stored band, and of no other. It never rejects. */
export function connectivityEventListener(event: ConnectivityEvent): Promise<void> {
  return logFailureOf(event.payloadType, async () => {
    if (!(await isOfStoredBand(event))) return;

    handleBluetoothEventForAppSessionMetric();
    await handle(event);
  });
}
