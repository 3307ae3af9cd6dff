import { Duration } from 'luxon';

import { type BedsideDevice, bedsidePower, lightsUp } from './bedsideDevices';
import { ringTimes } from './ringTimes';

const PREVIEW_MS = 5000;
/** How long the light stays on after an alarm, if nobody touches the device. */
const AFTERGLOW_MS = 10 * 60_000;

/**
 * How much of the sunset light is over. It's at least 1 once the light is off, or if nobody asked
 * for it.
 */
export function sunsetProgress({ lights, sunsetAt = -Infinity }: BedsideDevice, now: number) {
  return (now - sunsetAt) / Duration.fromISO(lights.SLEEP_TIMER.duration).toMillis();
}

/** How bright the lamp is at that time, in percent. */
export function lampAt(device: BedsideDevice, now: number): number {
  const { alarms, lights, preview, rang, timeZone } = device;
  if (!bedsidePower.isPluggedIn()) return 0;
  if (preview && now - preview.at < PREVIEW_MS) return preview.brightness;

  const sunset = sunsetProgress(device, now);
  if (sunset < 1) return Math.round(Number(lights.SLEEP_TIMER.startBrightness) * (1 - sunset));

  const brightest = Number(lights.WAKE_UP_ALARM.endBrightness);
  if (rang.some(({ at, hasLight }) => hasLight && now - at < AFTERGLOW_MS)) return brightest;

  const sunriseMs = Duration.fromISO(lights.WAKE_UP_ALARM.duration).toMillis();
  const next = alarms
    .filter((alarm) => alarm.status === 'ON' && lightsUp(alarm))
    .flatMap(({ trigger }) => ringTimes(trigger, timeZone, now, now + sunriseMs));
  return next.length > 0 ? Math.round(brightest * (1 - (Math.min(...next) - now) / sunriseMs)) : 0;
}
