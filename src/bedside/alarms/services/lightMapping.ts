/*
 * Translates between the lighting service's preferences and the app's light settings, in both
 * directions. The service's durations are ISO 8601 texts and the app's are minutes. The wake-up
 * light is described by its end brightness and the sunset light by its start brightness, so the
 * two pairs of mappers aren't interchangeable.
 */
import { Duration } from 'luxon';

import {
  defaultAlarmsSettingsConfiguration as defaults,
  type SunsetLightSettings,
  type WakeLightSettings,
} from '#bedside/alarm-state';
import type { LightingEndpoint, LightingRequests } from '#bedside/contract';
import { createCustomError } from '#platform/utilities';

export const WAKE_UP_ALARM_WORKFLOW_TYPE = 'WAKE_UP_ALARM';
export const SLEEP_TIMER_ALARM_WORKFLOW_TYPE = 'SLEEP_TIMER';

type PutRequest = LightingRequests['updatePreferences'];

interface Answer {
  preferences: {
    defaultEnablement?: string;
    duration?: string;
    /** The brightness in percent. */
    startBrightness?: string | number;
    endBrightness?: string | number;
  };
}

/** The service has answered, but the device has never had a sunset light. */
export const NoSunsetLightError = createCustomError('NoSunsetLightError');

/**
 * Stops an unreadable value here, since `NaN` would otherwise travel on into the settings and be
 * written back as text.
 */
function readNumber(value: number, name: string): number {
  if (Number.isNaN(value)) throw new Error(`The light's ${name} can't be read.`);
  return value;
}

/**
 * A missing duration gets the default, but a malformed one throws, because Luxon answers `NaN` for
 * an invalid duration. `PT1H30M` gives 90.
 */
const readMinutes = (duration: string | undefined, missing: number) =>
  duration === undefined
    ? missing
    : readNumber(Duration.fromISO(duration).as('minutes'), 'duration');

/**
 * Text and numbers take the same way through `parseInt`, which drops a fraction: both `'80'` and
 * 80.6 give 80.
 */
const readBrightness = (brightness: string | number) =>
  readNumber(Number.parseInt(String(brightness), 10), 'brightness');

/**
 * Hours are never split off: 90 gives `PT90M`, which `readMinutes` reads as 90 again.
 */
const writeMinutes = (minutes: number) => `PT${minutes}M`;

/** Reads the wake-up light's settings. A device that has never had one gets the default. */
export const mapGetResponseToWakeLightSettings = ({ preferences }: Answer): WakeLightSettings => ({
  wakeLightToggle: preferences.defaultEnablement === 'ENABLED',
  wakeLightConfiguration: {
    brightness: readBrightness(preferences.endBrightness ?? defaults.wakeUpLightBrightness),
    duration: readMinutes(preferences.duration, defaults.wakeUpLightDuration),
  },
});

/**
 * The brightness goes into `endBrightness`, the same field that the reading mapper uses, so
 * settings come back as they were written.
 */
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

/**
 * Neither brightness nor duration is part of this body; it names just the routine and its
 * endpoints.
 */
export const mapWakeLightEndpointsToPutRequest = (
  endpoints: readonly LightingEndpoint[],
): PutRequest => ({
  lightingPreferences: { workflowType: WAKE_UP_ALARM_WORKFLOW_TYPE, endpoints },
});

export function mapGetResponseToSunsetLightSettings({
  preferences: { startBrightness, duration },
}: Answer): SunsetLightSettings {
  // A missing start brightness is the sign that no sunset light exists, so it throws instead of
  // falling back to a default. A missing duration alone is no such sign and gets the default
  // below.
  if (startBrightness === undefined) {
    throw new NoSunsetLightError('Start brightness in sunset simulation cannot be null');
  }
  return {
    sunsetLightConfiguration: {
      brightness: readBrightness(startBrightness),
      duration: readMinutes(duration, defaults.sunsetLightDuration),
    },
  };
}

/**
 * Creates the request for the sunset light. It dims from the chosen brightness to almost nothing.
 */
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
