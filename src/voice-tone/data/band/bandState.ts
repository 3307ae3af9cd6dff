import {
  Connectivity,
  getAccessoryStatusAndUpdateStatum,
  getBooleanState,
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  isAudioCapturePossible,
  isStoredAccessory,
  OrvelVistelDeviceType,
  setBooleanState,
  type Accessory,
  type ConnectivityEvent,
} from '#connectivity/accessory';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError, executeWithTimeout } from '#platform/utilities';

import { setIsLastKnownMicStatusEnabled } from './flags';

const TAG = 'MicrophoneState';
const log = createLogger(TAG);
const { decorateAsync } = createMetrics({ serviceName: 'VBMDeviceCapability' });

export type AudioCapturePossibleReason =
  | 'UserMuted'
  | 'BatteryCriticallyLow'
  | 'StorageFull'
  | 'AccessoryNotInUse'
  | 'UserSleeping'
  | 'AudioDeletionInProgress';

const REASON_BITS = new Map<string, number>([
  ['UserMuted', 1],
  ['BatteryCriticallyLow', 2],
  ['StorageFull', 4],
  ['AccessoryNotInUse', 8],
  ['UserSleeping', 16],
  ['AudioDeletionInProgress', 32],
] satisfies [AudioCapturePossibleReason, number][]);

/** Whether the band reports this reason for not listening. Its mask has one bit for each. */
export function getAudioCaptureNotPossibleReason(
  mask: number,
  reason: AudioCapturePossibleReason,
): boolean {
  const bit = REASON_BITS.get(reason);
  if (!bit) throw new Error(`AudioCapturePossibleReason: ${reason} has no bit assignment.`);
  return (mask & bit) > 0;
}

/** Whether one of the reasons is something that the person can change. */
export const accessoryHasFailedUserChecks = (mask: number): boolean =>
  getAudioCaptureNotPossibleReason(mask, 'UserMuted') ||
  getAudioCaptureNotPossibleReason(mask, 'AccessoryNotInUse');

/** Whether the stored band can analyze tone. Null without a band whose model is known. */
export const isStoredDeviceToneCapable = decorateAsync('isStoredDeviceToneCapable')(
  async (): Promise<boolean | null> => {
    const information = await getStoredAccessoryDeviceInformation();
    return information && information.deviceType !== OrvelVistelDeviceType;
  },
);

export const isAccessoryConnected = async (band: Accessory): Promise<boolean> =>
  (await Connectivity.getAccessoryStatus(band)) === 'Connected';

/** Whether the band is set up to listen, for any person. Undefined while it can't be asked. */
export async function isAccessoryInEnrolledState(): Promise<boolean | undefined> {
  try {
    const band = await getStoredAccessory();
    if (!band || (await getAccessoryStatusAndUpdateStatum(band)) !== 'Connected') return undefined;
    return await executeWithTimeout(() => getBooleanState(band, 'AudioCaptureIntended'));
  } catch (error) {
    log.error(`The band didn't tell whether it knows a voice: ${describeError(error)}`);
    return undefined;
  }
}

/** Stops the band from listening until it gets a voice again. Rejects while it's away. */
export async function silenceBand(): Promise<void> {
  const band = await getStoredAccessory();
  if (!band) return;
  await setBooleanState(band, 'AudioCaptureIntended', false);
}

/** Stores the last known state of the band's microphone. Only the wearer can turn it off. */
export async function microphoneEventListener(event: ConnectivityEvent): Promise<void> {
  if (!(await isStoredAccessory(event.accessory, TAG))) return;

  if (event.payloadType === 'MicrophoneAudioCapturePossibleStateEvent') {
    const mask = event.payloadValue;
    if (isAudioCapturePossible(mask)) await setIsLastKnownMicStatusEnabled(true);
    else if (getAudioCaptureNotPossibleReason(mask, 'UserMuted')) {
      await setIsLastKnownMicStatusEnabled(false);
    }
  } else if (event.payloadType === 'MicrophoneAudioCaptureOngoingStateEvent') {
    if (event.payloadValue) await setIsLastKnownMicStatusEnabled(true);
  }
}
