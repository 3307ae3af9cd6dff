import { getTwoWordDeviceNameSubstitution, OrvelDeviceName } from '#connectivity/devices';
import { useSelectedDeviceName } from '#onboarding/progress';

/** The band that the person has chosen to pair, and the parameter for the texts that name it. */
export function useSelectedBand() {
  const deviceName = useSelectedDeviceName() ?? OrvelDeviceName.unknown;
  return { deviceName, substitution: getTwoWordDeviceNameSubstitution(deviceName) };
}
