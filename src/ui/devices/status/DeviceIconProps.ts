import type { PictureSource } from '../scaling/FillingPicture';

export interface BatteryBadge {
  status: 'charging' | 'discharging' | 'syncing' | 'pending' | 'unavailable';
  /** The battery's level from 0 to 100, which shows for "charging" and "discharging". */
  batteryPercentage?: number;
}

/** A device's picture, with the state to show. */
export interface DeviceIconProps {
  icon: { type: 'svg' | 'img'; icon: PictureSource };
  status: 'connected' | 'disconnected' | 'error';
  battery?: BatteryBadge;
}
