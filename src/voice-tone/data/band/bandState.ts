import type { Accessory, ConnectivityEvent } from '#native';

export type AudioCapturePossibleReason =
  | 'UserMuted'
  | 'BatteryCriticallyLow'
  | 'StorageFull'
  | 'AccessoryNotInUse'
  | 'UserSleeping'
  | 'AudioDeletionInProgress';

/** Not built yet: no reason stands against it. */
export function getAudioCaptureNotPossibleReason(
  _mask: number,
  _reason: AudioCapturePossibleReason,
): boolean {
  return false;
}

/** Whether the person could do something about it. Not built yet: they never can. */
export function accessoryHasFailedUserChecks(_mask: number): boolean {
  return false;
}

/** Null without a band whose model is known. Not built yet: it never is. */
export async function isStoredDeviceToneCapable(): Promise<boolean | null> {
  return null;
}

/** Not built yet: none ever is. */
export async function isAccessoryConnected(_band: Accessory): Promise<boolean> {
  return false;
}

/** Whether a voice profile lies on the band. Not built yet: the band is never asked. */
export async function isAccessoryInEnrolledState(): Promise<boolean | undefined> {
  return undefined;
}

/** Keeps the last known state of the band's microphone. Not built yet: hears nothing. */
export async function microphoneEventListener(_event: ConnectivityEvent): Promise<void> {}
