import { mapDeviceType, type OrvelDeviceName } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';

/** The paired band's model. If its type isn't known yet, it counts as the band without a screen. */
export function useBandModel(): OrvelDeviceName {
  return mapDeviceType(
    useStoreSelector(({ common }) => common?.accessory.deviceInformation?.deviceType),
  );
}
