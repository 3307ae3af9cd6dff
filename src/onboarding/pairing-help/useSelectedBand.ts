import { getTwoWordDeviceNameSubstitution, OrvelDeviceName } from '#connectivity/devices';
import { useSelectedDeviceName } from '#onboarding/progress';

/** The band that the person wants to pair, and the parameter for texts with its name. */
export function useSelectedBand() {
  const deviceName = useSelectedDeviceName() ?? OrvelDeviceName.unknown;
  return { deviceName, substitution: getTwoWordDeviceNameSubstitution(deviceName) };
}
