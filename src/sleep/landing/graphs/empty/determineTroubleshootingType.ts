import { ONE_SECOND_MS, timeout } from '#platform/utilities';

import { shouldSurfaceEnvironmentData } from '../../../data/summary';
import { DeviceResolver } from '../../figures';

/** The devices with which the person could have slept. */
export type DeviceTroubleshootingType = 'Band' | 'Bedside' | 'Mixed' | 'None';

function selectType(hasBand: boolean, hasBedsideDevice: boolean): DeviceTroubleshootingType {
  if (hasBand) return hasBedsideDevice ? 'Mixed' : 'Band';
  return hasBedsideDevice ? 'Bedside' : 'None';
}

/** Finds out the person's devices, and whether they may see the bedside device's readings. */
export async function determineTroubleshootingType() {
  const [canSeeRoom, hasBand] = await Promise.all([
    // The page shows nothing until this is known, so it waits only briefly.
    timeout(shouldSurfaceEnvironmentData(), ONE_SECOND_MS).catch(() => false),
    DeviceResolver.hasBandDeviceType(),
  ]);
  // Who may not see its readings reads the same with and without that device.
  const hasBedsideDevice = canSeeRoom && (await DeviceResolver.hasBedsideDeviceType());
  return { canSeeRoom, type: selectType(hasBand, hasBedsideDevice) };
}
