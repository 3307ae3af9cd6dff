import type { DateTime } from 'luxon';

import {
  beginToday,
  createDateTimeFromISOString,
  getNextRinging,
  getNextSuchTime,
  isAlarmOn,
  isExtensionEnabled,
  scheduleOf,
  toConfiguration,
  toTrigger,
  withExtension,
  type AlarmSchedule,
  type DeviceAlarm,
} from '#bedside/alarms';
import {
  NO_TONE_ASSET_ID,
  type AlarmAsset,
  type AlarmConfiguration,
  type AlarmRecurrence,
} from '#bedside/contract';

/** The values that the person sees and changes. */
export interface AlarmFormInput {
  /** The alarm's time in the device's zone, which checks use for "now", too. */
  dateTime: DateTime;
  /** The days on which the alarm repeats. Undefined if it rings once. */
  recurrence?: AlarmRecurrence;
  tone?: AlarmAsset;
  light: boolean;
  smart: boolean;
}

/**
 * The values with which a form starts. The configuration also holds those that the form doesn't
 * show.
 */
export interface AlarmDraft {
  configuration: AlarmConfiguration;
  schedule: AlarmSchedule;
  /** Whether the application can't tell when the alarm rings. It must not save such an alarm. */
  isUnreadable?: boolean;
  /** Whether the stored alarm is off, or has rung. */
  isOff?: boolean;
}

/**
 * The alarm's time on the device's clock. An alarm in an unknown zone or on an unknown day still
 * has its time of day.
 */
export function getShownTime({ trigger }: DeviceAlarm): DateTime {
  const { timeAndDateInTZ, timeOfDay } = trigger;
  return timeAndDateInTZ.isValid ? timeAndDateInTZ : createDateTimeFromISOString(timeOfDay);
}

/**
 * The alarm's sound: a tone, or music that the voice assistant has set. Undefined for a silent
 * alarm.
 */
export const findSound = (assets: readonly AlarmAsset[]): AlarmAsset | undefined =>
  assets.find(({ assetId }) => assetId !== NO_TONE_ASSET_ID);

/**
 * Creates a draft from an alarm. A one-time alarm that has rung gets the next such time, because
 * its own couldn't be saved.
 */
export function toDraft(alarm: DeviceAlarm): AlarmDraft {
  const schedule = scheduleOf(alarm);
  const { dateTime, recurrence } = schedule;
  const configuration = toConfiguration(alarm);
  if (!dateTime.isValid) {
    const shown = { ...schedule, dateTime: getShownTime(alarm) };
    return { configuration, schedule: shown, isUnreadable: true };
  }

  const isOver = !recurrence && !getNextRinging(schedule);
  return {
    configuration,
    schedule: isOver ? { dateTime: getNextSuchTime(dateTime) } : schedule,
    isOff: !isAlarmOn(alarm),
  };
}

export function toFormInput({ configuration, schedule }: AlarmDraft): AlarmFormInput {
  const { dateTime, recurrence } = schedule;
  return {
    dateTime,
    recurrence,
    tone: findSound(configuration.assets),
    light: isExtensionEnabled(configuration, 'WAKE_UP_LIGHTS'),
    smart: isExtensionEnabled(configuration, 'SLEEP_TRACKING'),
  };
}

function toAssets({ tone }: AlarmFormInput, draft: AlarmDraft): readonly AlarmAsset[] {
  if (tone === toFormInput(draft).tone) return draft.configuration.assets;
  return tone ? [tone] : [];
}

/** Whether both alarms ring at the same time, and on the same days. */
const hasSameTime = (one: AlarmSchedule, other: AlarmSchedule): boolean =>
  one.recurrence === other.recurrence && one.dateTime.equals(other.dateTime);

function chooseTrigger(input: AlarmFormInput, draft: AlarmDraft) {
  const { schedule, configuration } = draft;
  const { dateTime, recurrence } = input;
  if (!hasSameTime(input, schedule)) {
    return toTrigger(beginToday({ ...schedule, dateTime, recurrence }));
  }
  // Only the service knows when this alarm rings, so its trigger stays the same.
  if (recurrence && !getNextRinging(schedule)) return configuration.trigger;
  return toTrigger(schedule);
}

/**
 * Creates the configuration when it's sent. Values that the person didn't change are returned as
 * they came.
 */
export function mapAlarmFormInputToAlarmConfiguration(
  input: AlarmFormInput,
  draft: AlarmDraft,
): AlarmConfiguration {
  const extensions = [
    ['SLEEP_TRACKING', input.smart],
    ['WAKE_UP_LIGHTS', input.light],
  ] as const;
  const configuration = extensions.reduce(
    (changed, [name, isOn]) =>
      isExtensionEnabled(changed, name) === isOn
        ? changed
        : withExtension(changed, name, isOn ? 'ENABLED' : 'DISABLED'),
    draft.configuration,
  );
  return {
    ...configuration,
    assets: toAssets(input, draft),
    trigger: chooseTrigger(input, draft),
  };
}
