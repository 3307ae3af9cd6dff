import { DateTime } from 'luxon';

import { simulatedBedsideAlarms } from '#simulator/cloud';
import {
  BEDSIDE_TYPE,
  bedsidePower,
  bedsideWifi,
  changeBedside,
  isBedsideOnline,
  lampAt,
  leaveOneOffsOn,
  readBedside,
  ringTimes,
  setBedsideTimeZone,
  sunsetProgress,
} from '#simulator/people';

import { createAssistant } from './createAssistant';
import type { BedsideModel } from './models';
import { isNear, setNear } from './setUpModule';

const WEEK_MS = 7 * 86_400_000;
const RINGS_MS = 60_000;

/** All controls of one bedside device, for tests and the panel. */
export function createBedsideControls(model: BedsideModel) {
  const { serialNumber } = model;

  function requireDevice() {
    const device = readBedside(serialNumber);
    if (!device) throw new Error(`The bedside device ${serialNumber} is on nobody's account.`);
    return device;
  }

  const clockOf = (time: number) =>
    DateTime.fromMillis(time, { zone: requireDevice().timeZone, locale: 'en-US' });

  return {
    ...model,
    endpointId: `${serialNumber}@${BEDSIDE_TYPE}`,
    isRegistered: () => readBedside(serialNumber) !== undefined,

    isNear: () => isNear(model),
    setNear: (isInReach: boolean) => setNear(model, isInReach),
    isInSetUpMode: () => bedsideWifi.isInSetUpMode(serialNumber),
    /**
     * Holds the set-up button, as for a change of the Wi-Fi. A device that is in none doesn't need
     * it.
     */
    holdSetUpButton: () => bedsideWifi.holdSetUpButton(serialNumber),
    wifi: () => bedsideWifi.nameOf(serialNumber),

    // Whether the bedside devices are in their Wi-Fi. `devices.setReachability` takes them out.
    isOnline: isBedsideOnline,
    isPluggedIn: bedsidePower.isPluggedIn,
    plugIn: () => bedsidePower.setPluggedIn(true),
    unplug: () => bedsidePower.setPluggedIn(false),
    /** Keeps the status "ON" of one-time alarms that have rung, from now on. */
    leaveOneOffsOn,

    timeZone: () => requireDevice().timeZone,
    /** Sets the time zone. Without one, the setting is lost. */
    setTimeZone: (zone?: string) => setBedsideTimeZone(serialNumber, zone),
    /** The time on the device's clock: "Mon 7:00 AM". */
    time: (at = Date.now()) => clockOf(at).toFormat('ccc h:mm a'),
    /** What the device's display shows, if anything. */
    display() {
      const { settings } = requireDevice();
      const isDark = settings['Sayra.Display.Power.displayPower'] === 'OFF';
      if (isDark || !bedsidePower.isPluggedIn()) return undefined;
      const is24Hours = settings['Sayra.DataFormat.Time.timeFormat'] === '24_HOURS';
      return {
        text: clockOf(Date.now()).toFormat(is24Hours ? 'H:mm' : 'h:mm'),
        brightness: settings['Sayra.Display.Brightness.brightness'] ?? 0,
      };
    },
    settings: () => requireDevice().settings,
    lights: () => requireDevice().lights,
    defaultPersonId: () => requireDevice().defaultPersonId,

    /** How bright the lamp is, in percent. */
    lamp: () => lampAt(requireDevice(), Date.now()),
    /** Starts the sunset light, or ends it. */
    pressSmallButton() {
      const isRunning = sunsetProgress(requireDevice(), Date.now()) < 1;
      changeBedside(serialNumber, () => ({ sunsetAt: isRunning ? undefined : Date.now() }));
    },

    alarms: () => simulatedBedsideAlarms.list(serialNumber),
    /** Sets how many alarms a device may have. At first it's 30. */
    setMostAlarms: simulatedBedsideAlarms.setMost,
    /** Each ringing so far, by the device's own clock. */
    rang: () =>
      requireDevice().rang.map(({ at, ...ringing }) => ({
        ...ringing,
        at,
        time: clockOf(at).toFormat("yyyy-MM-dd'T'HH:mm"),
      })),
    isRinging: () => requireDevice().rang.some(({ at }) => Date.now() - at < RINGS_MS),
    /** When the device rings next, within a week. */
    nextRinging() {
      const { alarms, timeZone } = requireDevice();
      const now = Date.now();
      const times = alarms
        .filter(({ status }) => status === 'ON')
        .flatMap(({ trigger }) => ringTimes(trigger, timeZone, now, now + WEEK_MS));
      return times.length > 0 ? Math.min(...times) : undefined;
    },

    assistant: createAssistant(serialNumber, () => clockOf(Date.now())),
  };
}

export type SimulatedBedside = ReturnType<typeof createBedsideControls>;
