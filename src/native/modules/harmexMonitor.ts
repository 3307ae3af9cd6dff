import { nativeModule } from '../nativeModule';

export type HarmexCategory = 'DeviceSetup' | 'UiDataSync';
export type HarmexState =
  | 'Initializing'
  | 'Active'
  | 'UserConfiguring'
  | 'Complete'
  | 'Inactive'
  | 'Error';

/** Monitors the set-up and the syncs of devices. */
export interface HarmexMonitorModule {
  postHarmexEvent(category: HarmexCategory, state: HarmexState): void;
}

export const HarmexMonitor = nativeModule<HarmexMonitorModule>('HarmexMonitor');
