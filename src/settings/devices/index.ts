export { addOrChangeDevice } from './addOrChangeDevice';
export type { DeviceCardType } from './DeviceCardType';
export { getDeviceName, mapDeviceNameToIcon } from './deviceLooks';
export { DeviceCardWidget, DeviceIconWidget, DeviceReviewWidget } from './deviceWidgets';
