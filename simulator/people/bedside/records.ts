// What the voice assistant's services keep of a bedside device, as they write it.

export interface AlarmAsset {
  assetId: string;
  /** "TONE" or "MUSIC". */
  type: string;
  displayName: string;
  sampleUrl?: string;
}

/** What makes an alarm, or changes it. */
export interface AlarmConfiguration {
  assets: readonly AlarmAsset[];
  extensions: readonly { name: string; enablement: string }[];
  trigger: {
    /** "2026-03-29T07:00:00" on the device's clock. */
    scheduledTime: string;
    recurrence?: { freq: string; byDay?: readonly string[]; interval?: number };
  };
}

export interface AlarmRecord extends AlarmConfiguration {
  alarmToken: string;
  status: string;
  createdTime: string;
  endpointIds: readonly string[];
  trigger: AlarmConfiguration['trigger'] & { date: string; timeOfDay: string; timeZoneId: string };
}

export interface DeviceSettingValues {
  'Accessibility.Captions.SayraCaptions.enablement': 'ENABLED' | 'DISABLED';
  'System.timeZone': string;
  'Sayra.Display.Brightness.brightness': number;
  'Sayra.Display.Brightness.Adaptive.adaptiveBrightness': 'ON' | 'OFF';
  'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': 'DEFAULT' | 'LEFT' | 'RIGHT';
  'Sayra.Display.Power.displayPower': 'ON' | 'OFF';
  'Sayra.DataFormat.Time.timeFormat': '24_HOURS' | '12_HOURS';
  'Alerts.volume': number;
  'Alerts.Alarms.SleepTracking.defaultEnablement': 'ENABLED' | 'DISABLED';
}

/** The wake-up light, and the sunset light. */
export type LightingWorkflowType = 'WAKE_UP_ALARM' | 'SLEEP_TIMER';

export interface LightingPreferences {
  workflowType: LightingWorkflowType;
  defaultEnablement: 'ENABLED' | 'DISABLED';
  /** "PT20M" */
  duration: string;
  /** Percent, as text. */
  startBrightness: string | null;
  endBrightness: string | null;
  endpoints?: readonly { type: 'CHR_ENTITY_ID_V2'; id: string }[];
}
