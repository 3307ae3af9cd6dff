// The band's part in voice tone, and what the phone remembers of the person.

export {
  accessoryHasFailedUserChecks,
  getAudioCaptureNotPossibleReason,
  isAccessoryConnected,
  isAccessoryInEnrolledState,
  isStoredDeviceToneCapable,
  microphoneEventListener,
  silenceBand,
  type AudioCapturePossibleReason,
} from './bandState';
export { isValidFirmware, SCHEDULE_FIRMWARE_VERSION } from './isValidFirmware';
export { useAccessoryState, useIsBandWithoutVoice } from './useAccessoryState';

export * from './flags';
export * from './UserSettings';
