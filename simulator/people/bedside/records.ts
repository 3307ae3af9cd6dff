// What the voice assistant's services keep of a bedside device, as they write it.

export interface AlarmAsset {
  assetId: string;
  /** The kind of sound: "TONE" or "MUSIC". */
  type: string;
  displayName: string;
  sampleUrl?: string;
}

/** The fields that create or change an alarm. */
export interface AlarmConfiguration {
  assets: readonly AlarmAsset[];
  extensions: readonly { name: string; enablement: string }[];
  trigger: {
    /** The alarm's time on the device's clock, such as "2026-03-29T07:00:00". */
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
  /** The duration in ISO 8601, such as "PT20M". */
  duration: string;
  /** The brightness in percent, as text. */
  startBrightness: string | null;
  endBrightness: string | null;
  endpoints?: readonly { type: 'CHR_ENTITY_ID_V2'; id: string }[];
}
