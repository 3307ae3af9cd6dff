import { useFeatureAware } from '#ui/second-generation';

const OOBEPutOnBandDeviceSpecificContent = 'OOBEPutOnBandDeviceSpecificContent';

export type PutOnBandContent =
  | 'BlinkDeviceWristFeatures'
  | 'VibrationDeviceWristFeatures'
  | 'unknown';

/** Says how to recognize the linked band when it's put on. */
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
