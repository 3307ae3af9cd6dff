import { nativeModule } from '../nativeModule';

export type HarmexCategory = 'DeviceSetup' | 'UiDataSync';
export type HarmexState =
  | 'Initializing'
  | 'Active'
  | 'UserConfiguring'
  | 'Complete'
  | 'Inactive'
  | 'Error';

/** The phone's monitor of how a device's set-up and syncs go. */
export interface HarmexMonitorModule {
  postHarmexEvent(category: HarmexCategory, state: HarmexState): void;
}

export const HarmexMonitor = nativeModule<HarmexMonitorModule>('HarmexMonitor');
