import { useShouldSurfaceEnvironmentData } from '../../../data/summary';
import type { SleepDetailBiometric } from '../../figures';

const OF_THE_ROOM: readonly SleepDetailBiometric[] = [
  'ambientLightLevel',
  'lightDisturbances',
  'roomHumidity',
  'roomTemperature',
];

/**
 * Whether the figure has a page to show. Not for the room's readings while it isn't known whether
 * the person sees them.
 */
export function useCanShowBiometricDetailPage(biometric: SleepDetailBiometric): boolean {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  return canSeeRoom || !OF_THE_ROOM.includes(biometric);
}
