import type { PictureSource } from '../scaling/FillingPicture';

export interface BatteryBadge {
  status: 'charging' | 'discharging' | 'syncing' | 'pending' | 'unavailable';
  /** From 0 to 100, with "charging" and "discharging". */
  batteryPercentage?: number;
}

/** A device's picture, and the state that it's shown in. */
export interface DeviceIconProps {
  icon: { type: 'svg' | 'img'; icon: PictureSource };
  status: 'connected' | 'disconnected' | 'error';
  battery?: BatteryBadge;
}
