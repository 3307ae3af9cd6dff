import { useShouldSurfaceEnvironmentData } from '../../../data/summary';
import type { SleepDetailBiometric } from '../../figures';

const OF_THE_ROOM: readonly SleepDetailBiometric[] = [
  'ambientLightLevel',
  'lightDisturbances',
  'roomHumidity',
  'roomTemperature',
];

/** Of the room's figures no, while it isn't known whether the person sees them. */
export function useCanShowBiometricDetailPage(biometric: SleepDetailBiometric): boolean {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  return canSeeRoom || !OF_THE_ROOM.includes(biometric);
}
