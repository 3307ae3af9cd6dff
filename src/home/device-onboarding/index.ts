export {
  defaultPreferredDevice,
  deviceTypeNameMap,
  KolvarDeviceType,
  RosselDeviceType,
  wearableDeviceNames,
} from './deviceTypes';
export { getDeviceOobeDateTime } from './getDeviceOobeDateTime';
export { getTopLevelRouteName } from './getTopLevelRouteName';
export { isFirstDeviceSince } from './isFirstDeviceSince';
export { recordDeviceOobeInformation } from './oobeInformation';
export { useDigitalOnly } from './useDigitalOnly';
