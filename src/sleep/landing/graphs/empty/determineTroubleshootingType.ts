import { ONE_SECOND_MS, timeout } from '#platform/utilities';

import { shouldSurfaceEnvironmentData } from '../../../data/summary';
import { DeviceResolver } from '../../figures';

/** With what the person could have slept. */
export type DeviceTroubleshootingType = 'Band' | 'Bedside' | 'Mixed' | 'None';

/** Null for who isn't to know of the bedside device's readings. */
export async function determineTroubleshootingType(): Promise<DeviceTroubleshootingType | null> {
  // The page shows nothing until then.
  const canSeeRoom = await timeout(shouldSurfaceEnvironmentData(), ONE_SECOND_MS).catch(
    () => false,
  );
  if (!canSeeRoom) return null;

  const [hasBand, hasBedsideDevice] = await Promise.all([
    DeviceResolver.hasBandDeviceType(),
    DeviceResolver.hasBedsideDeviceType(),
  ]);
  if (hasBand) return hasBedsideDevice ? 'Mixed' : 'Band';
  return hasBedsideDevice ? 'Bedside' : 'None';
}
