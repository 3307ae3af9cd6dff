import { Duration } from 'luxon';

import type { SunsetLightSettings, WakeLightSettings } from '#bedside/alarm-state';
import type { LightingEndpoint, LightingPreferences, LightingRequests } from '#bedside/contract';

export const WAKE_UP_ALARM_WORKFLOW_TYPE = 'WAKE_UP_ALARM';
export const SLEEP_TIMER_ALARM_WORKFLOW_TYPE = 'SLEEP_TIMER';

type PutRequest = LightingRequests['updatePreferences'];

interface Answer {
  preferences: Omit<LightingPreferences, 'workflowType' | 'endpoints'>;
}

function readNumber(value: number, name: string): number {
  if (Number.isNaN(value)) throw new Error(`The light's ${name} can't be read.`);
  return value;
}

const readMinutes = (duration: string) =>
  readNumber(Duration.fromISO(duration).as('minutes'), 'duration');

const readBrightness = (text: string | null) =>
  readNumber(Number.parseInt(text ?? '', 10), 'brightness');

const writeMinutes = (minutes: number) => `PT${minutes}M`;

export const mapGetResponseToWakeLightSettings = ({ preferences }: Answer): WakeLightSettings => ({
  wakeLightToggle: preferences.defaultEnablement === 'ENABLED',
  wakeLightConfiguration: {
    brightness: readBrightness(preferences.endBrightness),
    duration: readMinutes(preferences.duration),
  },
});

export const mapWakeLightSettingsToPutRequest = ({
  wakeLightToggle,
  wakeLightConfiguration: { brightness, duration },
}: WakeLightSettings): PutRequest => ({
  lightingPreferences: {
    workflowType: WAKE_UP_ALARM_WORKFLOW_TYPE,
    defaultEnablement: wakeLightToggle ? 'ENABLED' : 'DISABLED',
    duration: writeMinutes(duration),
    startBrightness: null,
    endBrightness: String(brightness),
  },
});

export const mapWakeLightEndpointsToPutRequest = (
  endpoints: readonly LightingEndpoint[],
): PutRequest => ({
  lightingPreferences: { workflowType: WAKE_UP_ALARM_WORKFLOW_TYPE, endpoints },
});

export function mapGetResponseToSunsetLightSettings({
  preferences: { startBrightness, duration },
}: Answer): SunsetLightSettings {
  if (startBrightness === null) {
    throw new Error('Start brightness in sunset simulation cannot be null');
  }
  return {
    sunsetLightConfiguration: {
      brightness: readBrightness(startBrightness),
      duration: readMinutes(duration),
    },
  };
}

/** It dims from the chosen brightness to next to nothing. */
export const mapSunsetLightSettingsToPutRequest = ({
  sunsetLightConfiguration: { brightness, duration },
}: SunsetLightSettings): PutRequest => ({
  lightingPreferences: {
    workflowType: SLEEP_TIMER_ALARM_WORKFLOW_TYPE,
    defaultEnablement: 'DISABLED',
    duration: writeMinutes(duration),
    startBrightness: String(brightness),
    endBrightness: '1',
  },
});
