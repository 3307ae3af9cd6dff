import { View } from 'react-native';

import { icoStatusSyncStill as SyncArrows } from '#ui/icons';
import { SyncSpinnerView } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

import { BatteryLevelIconView } from './BatteryLevelIconView';
import { describeBattery } from './describeBattery';
import type { BatteryBadge } from './DeviceIconProps';

export function showsLevel(
  badge: BatteryBadge,
): badge is BatteryBadge & { status: 'charging' | 'discharging' } {
  return badge.status === 'charging' || badge.status === 'discharging';
}

/** The battery's level, or the arrows of a sync instead. */
export function BatteryStatusIconView(badge: BatteryBadge) {
  if (showsLevel(badge)) {
    return (
      <BatteryLevelIconView
        batteryStatus={badge.status}
        batteryPercentage={badge.batteryPercentage}
      />
    );
  }
  if (badge.status === 'syncing') return <SyncSpinnerView />;
  if (badge.status === 'unavailable') return null;

  return (
    <View accessible role="img" aria-label={describeBattery(badge)}>
      <SyncArrows width={28} height={rivuzeSpacing.large} opacity={0.56} />
    </View>
  );
}
