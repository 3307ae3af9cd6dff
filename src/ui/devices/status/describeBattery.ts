import { isFigure } from '#ui/numbers';

import { getString } from '../strings';
import type { BatteryBadge } from './DeviceIconProps';

/** Describes the badge for the screen reader. */
export function describeBattery({ status, batteryPercentage }: BatteryBadge): string | undefined {
  if (status === 'unavailable') return undefined;
  if (status === 'syncing') return getString('a11y_syncing');
  if (status === 'pending') return getString('a11y_sync_pending');
  if (!isFigure(batteryPercentage)) return getString('a11y_battery_unknown');
  return getString(`a11y_battery_${status}`, { percentage: Math.round(batteryPercentage) });
}
