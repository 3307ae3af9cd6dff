import { mapDeviceType, type OrvelDeviceName } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';

/** The paired band's model. One that hasn't told its type counts as the band without a screen. */
export function useBandModel(): OrvelDeviceName {
  return mapDeviceType(
    useStoreSelector(({ common }) => common?.accessory.deviceInformation?.deviceType),
  );
}
