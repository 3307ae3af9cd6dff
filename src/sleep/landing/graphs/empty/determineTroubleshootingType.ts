import { ONE_SECOND_MS, timeout } from '#platform/utilities';

import { shouldSurfaceEnvironmentData } from '../../../data/summary';
import { DeviceResolver } from '../../figures';

/** With what the person could have slept. */
export type DeviceTroubleshootingType = 'Band' | 'Bedside' | 'Mixed' | 'None';

function selectType(hasBand: boolean, hasBedsideDevice: boolean): DeviceTroubleshootingType {
  if (hasBand) return hasBedsideDevice ? 'Mixed' : 'Band';
  return hasBedsideDevice ? 'Bedside' : 'None';
}

/** Also tells whether they are to know of the bedside device's readings. */
export async function determineTroubleshootingType() {
  const [canSeeRoom, ...devices] = await Promise.all([
    // The page shows nothing until then.
    timeout(shouldSurfaceEnvironmentData(), ONE_SECOND_MS).catch(() => false),
    DeviceResolver.hasBandDeviceType(),
    DeviceResolver.hasBedsideDeviceType(),
  ]);
  return { canSeeRoom, type: selectType(...devices) };
}
