import { useStoreSelector } from '#core/store';
import { type BatteryBadge, BatteryLevelIconView } from '#ui/devices';
import { icoStatusSyncStill as SyncArrows } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import {
  noAccessoryOpacity,
  useAccessoryStatus,
  useIsSessionUnhealthy,
  useWasBandOutOfReach,
} from './deviceStates';

const ARROWS = { width: 28, height: rivuzeSpacing.large, opacity: noAccessoryOpacity };

/** Gives a whole number from 0 to 100, whatever the band reports. */
export function calculateBatteryPercentage(level: number, scale: number): number {
  if (scale === 0) return 0;
  return Math.round(Math.min(Math.max((100 * level) / scale, 0), 100));
}

export function useBandBattery(): BatteryBadge {
  const band = useStoreSelector(({ common }) => common?.accessory.deviceInformation);
  const status = useAccessoryStatus();
  const wasOutOfReach = useWasBandOutOfReach();

  if (useIsSessionUnhealthy()) return { status: 'unavailable' };
  if (!band || status === 'Disconnected') {
    return { status: wasOutOfReach ? 'pending' : 'unavailable' };
  }
  return {
    status: band.batteryStatus === 'CHARGING' ? 'charging' : 'discharging',
    batteryPercentage: calculateBatteryPercentage(band.batteryLevel, band.batteryScale),
  };
}

/** The band's battery. If the band is out of reach, the arrows of a waiting sync show instead. */
export function RivuzeAccessoryBatteryStatus() {
  const { status, batteryPercentage } = useBandBattery();

  if (status === 'pending') return <SyncArrows {...ARROWS} />;
  if (status !== 'charging' && status !== 'discharging') return null;
  return (
    <BatteryLevelIconView
      darkWhileCharging
      batteryStatus={status}
      batteryPercentage={batteryPercentage}
    />
  );
}
