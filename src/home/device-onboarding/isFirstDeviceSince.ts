import type { DateTime } from 'luxon';

import { wearableDeviceNames } from './deviceTypes';
import { getDeviceOobeDateTime } from './getDeviceOobeDateTime';

/**
 * Whether every device of the person was set up at that time or later, so that nothing can be known
 * of the time before. False if nobody knows when.
 */
export async function isFirstDeviceSince(time: DateTime): Promise<boolean> {
  const names = [...wearableDeviceNames, 'nocturo' as const];
  const dates = (await Promise.all(names.map(getDeviceOobeDateTime))).filter((date) => !!date);
  return dates.length > 0 && dates.every((date) => date >= time);
}
