import { useFeatureAware } from '#ui/second-generation';

const OOBEPutOnBandDeviceSpecificContent = 'OOBEPutOnBandDeviceSpecificContent';

export type PutOnBandContent =
  | 'BlinkDeviceWristFeatures'
  | 'VibrationDeviceWristFeatures'
  | 'unknown';

/** How the linked band makes itself noticed. */
export function usePutOnBandContent(): PutOnBandContent {
  switch (useFeatureAware(OOBEPutOnBandDeviceSpecificContent)) {
    case 'T1':
      return 'BlinkDeviceWristFeatures';
    case 'T2':
      return 'VibrationDeviceWristFeatures';
    default:
      return 'unknown';
  }
}
