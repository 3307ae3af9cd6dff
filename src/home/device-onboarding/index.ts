export { DeviceBasedHomepageExperienceFeature } from '#home/feed';

export {
  defaultPreferredDevice,
  deviceNameTypeMap,
  devicesFromDIS,
  deviceTypeNameMap,
  isWearableDeviceName,
  KolvarDeviceType,
  legacyDevices,
  NocturoDeviceType,
  RosselDeviceType,
  wearableDeviceNames,
  type HomeDeviceName,
} from './deviceTypes';
export { FGSFeatureTreatments } from './FGSFeatureTreatments';
export { getDeviceOobeDateTime } from './getDeviceOobeDateTime';
export { getTopLevelRouteName } from './getTopLevelRouteName';
export { recordDeviceOobeInformation } from './oobeInformation';
export { useDigitalOnly } from './useDigitalOnly';
