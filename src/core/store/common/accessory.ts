/*
 * Builds the actions that record what is known about the paired band, and applies them to the
 * `accessory` part of the common slice. Most creators wrap their argument in a payload under the
 * name of the record's field, so one shared handler can merge it without knowing which action it
 * got. Capabilities and the reset have handlers of their own: the first must be merged one level
 * deeper, and the second has no payload.
 */
import type { Accessory, DeviceInformation, FirmwareInformation } from '#native';

import type { CommonHandlers } from './CommonHandlers';
import type {
  AccessoryCapabilities,
  AccessoryFields,
  CommonInitState,
  FirmwareUpdateStatus,
  MicStatus,
  StoredAccessoryStatus,
} from './CommonInitState';

/**
 * Replaces the stored band. The other fields, such as its status, keep their values, also when
 * `accessory` is null; `commonAccessoryReset` clears them together.
 */
export function commonSetAccessory(accessory: Accessory | null) {
  return { type: 'COMMON_ACCESSORY_SET_ACCESSORY', payload: { accessory } } as const;
}

export function commonAccessorySetFirmwareInformation(
  firmwareInformation: FirmwareInformation | null,
) {
  return {
    type: 'COMMON_ACCESSORY_SET_FIRMWARE_INFORMATION',
    payload: { firmwareInformation },
  } as const;
}

export function commonAccessorySetDeviceInformation(deviceInformation: DeviceInformation | null) {
  return {
    type: 'COMMON_ACCESSORY_SET_DEVICE_INFORMATION',
    payload: { deviceInformation },
  } as const;
}

export function commonAccessorySetStatus(accessoryStatus: StoredAccessoryStatus) {
  return { type: 'COMMON_ACCESSORY_SET_STATUS', payload: { accessoryStatus } } as const;
}

export function commonAccessorySetFirmwareUpdateStatus(firmwareUpdateStatus: FirmwareUpdateStatus) {
  return {
    type: 'COMMON_ACCESSORY_SET_FIRMWARE_UPDATE_STATUS',
    payload: { firmwareUpdateStatus },
  } as const;
}

export function commonAccessorySetAudioCapturePossible(audioCapturePossible: number | null) {
  return {
    type: 'COMMON_ACCESSORY_SET_AUDIO_CAPTURE_POSSIBLE',
    payload: { audioCapturePossible },
  } as const;
}

export function commonAccessorySetAudioCaptureOngoing(audioCaptureOngoing: boolean | null) {
  return {
    type: 'COMMON_ACCESSORY_SET_AUDIO_CAPTURE_ONGOING',
    payload: { audioCaptureOngoing },
  } as const;
}

export function commonAccessorySetMicStatus(micStatus: MicStatus) {
  return { type: 'COMMON_ACCESSORY_SET_MIC_STATUS', payload: { micStatus } } as const;
}

/** Sets capabilities. Missing ones keep their values. */
export function commonAccessorySetCapabilities(capabilities: Partial<AccessoryCapabilities>) {
  return { type: 'COMMON_ACCESSORY_SET_CAPABILITIES', payload: { capabilities } } as const;
}

/** Resets the band's state to what it was before any pairing. */
export function commonAccessoryReset() {
  return { type: 'COMMON_ACCESSORY_RESET' } as const;
}

export const commonAccessoryActionCreators = {
  commonSetAccessory,
  commonAccessorySetFirmwareInformation,
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  commonAccessorySetFirmwareUpdateStatus,
  commonAccessorySetAudioCapturePossible,
  commonAccessorySetAudioCaptureOngoing,
  commonAccessorySetMicStatus,
  commonAccessorySetCapabilities,
  commonAccessoryReset,
};

/**
 * The payload's keys must be fields of the accessory record, which would silently drop others. The
 * merge is shallow: `{ micStatus: 'Off' }` changes that field alone, but an object such as
 * `firmwareUpdateStatus` is replaced as a whole.
 */
function takePayload(state: CommonInitState, { payload }: { payload: Partial<AccessoryFields> }) {
  return state.set('accessory', state.accessory.merge(payload));
}

export const accessoryReducer: CommonHandlers<typeof commonAccessoryActionCreators> = {
  COMMON_ACCESSORY_SET_ACCESSORY: takePayload,
  COMMON_ACCESSORY_SET_FIRMWARE_INFORMATION: takePayload,
  COMMON_ACCESSORY_SET_DEVICE_INFORMATION: takePayload,
  COMMON_ACCESSORY_SET_STATUS: takePayload,
  COMMON_ACCESSORY_SET_FIRMWARE_UPDATE_STATUS: takePayload,
  COMMON_ACCESSORY_SET_AUDIO_CAPTURE_POSSIBLE: takePayload,
  COMMON_ACCESSORY_SET_AUDIO_CAPTURE_ONGOING: takePayload,
  COMMON_ACCESSORY_SET_MIC_STATUS: takePayload,

  // Doesn't use `takePayload`, as a shallow merge would put the partial object in place of the
  // full one. From the defaults, `{ phoneCalls: 'SUPPORTED' }` changes that entry and leaves
  // `toneAnalysis` at 'UNKNOWN'.
  COMMON_ACCESSORY_SET_CAPABILITIES: (state, { payload }) =>
    state.update('accessory', (band) =>
      band.set('capabilities', { ...band.capabilities, ...payload.capabilities }),
    ),
  // Removing a field from a record gives it back its default, here the empty accessory state, so
  // readers don't get undefined.
  COMMON_ACCESSORY_RESET: (state) => state.remove('accessory'),
};
