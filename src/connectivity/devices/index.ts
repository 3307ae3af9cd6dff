export {
  isBandDeviceType,
  mapDeviceType,
  OrvelBandDeviceType,
  OrvelDevice3Type,
  OrvelDeviceName,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';
export type { DeviceIdentifier, DeviceRecord } from '#native';

export {
  AppOnly,
  getSingleWordDeviceNameSubstitution,
  getTwoWordDeviceNameSubstitution,
  mapDeviceNameToDeviceNamespace,
  mapDeviceTypeWithDevice3Support,
  OrvelDevice3,
  type DeviceName,
} from './deviceNames';

// The account's devices.
export { deviceInformationHandler } from './registry/deviceInformationHandler';
export {
  deviceDiscovery,
  deviceInformationStore,
  initializeDeviceInformationHandler,
} from './registry/deviceInformationStore';
export { getPairedDevices } from './registry/getPairedDevices';
export { reloadDevices } from './registry/reloadDevices';
export { stringifyDeviceIdentifier } from './registry/stringifyDeviceIdentifier';

// The state of each device.
export { connectionStatusProvider, type ConnectionStatus } from './status/connectionStatusProvider';
export {
  deviceErrorBannerGateway,
  type DeviceErrorBanner,
} from './status/deviceErrorBannerGateway';
export { initializeWifiConnectionStatusProvider } from './status/initializeWifiConnectionStatusProvider';
export { useConnectionStatus, useIsBandWell } from './status/statusHooks';

// The capabilities of the devices.
export { DeviceCapabilityStore } from './capabilities/DeviceCapabilityStore';
export { deviceToCapabilities } from './capabilities/deviceToCapabilities';
export {
  initializeDeviceCapabilities,
  startListeningToDeviceChangeEvents,
} from './capabilities/initializeDeviceCapabilities';

// Messages between domains.
export {
  DeviceChangeEventConverter,
  emitDeviceAddedEvent,
  emitDeviceRemovedEvent,
  type DeviceChangeEvent,
} from './bus/deviceChangeEvents';
export { createJsonConverter, getChannel, type MessageConverter } from './bus/getChannel';
export { getPromiseAdapter } from './bus/getPromiseAdapter';
