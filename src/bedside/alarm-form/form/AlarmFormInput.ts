import type { DateTime } from 'luxon';

import {
  beginToday,
  createDateTimeFromISOString,
  getNextRinging,
  getNextSuchTime,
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

/** What the person sees and changes. */
export interface AlarmFormInput {
  /** In the device's zone, in which the checks take "now". */
  dateTime: DateTime;
  /** Absent for an alarm that rings once. */
  recurrence?: AlarmRecurrence;
  tone?: AlarmAsset;
  light: boolean;
  smart: boolean;
}

/** What a form starts from. The configuration also holds what the form doesn't show. */
export interface AlarmDraft {
  configuration: AlarmConfiguration;
  schedule: AlarmSchedule;
  /** The application can't tell when it rings, so it must not save it. */
  isUnreadable?: boolean;
}

/** On the device's clock. An alarm in an unknown zone or on an unknown day still has its time of day. */
export function getShownTime({ trigger }: DeviceAlarm): DateTime {
  const { timeAndDateInTZ, timeOfDay } = trigger;
  return timeAndDateInTZ.isValid ? timeAndDateInTZ : createDateTimeFromISOString(timeOfDay);
}

/** A tone, or music that the voice assistant has set. Nothing for a silent alarm. */
export const findSound = (assets: readonly AlarmAsset[]): AlarmAsset | undefined =>
  assets.find(({ assetId }) => assetId !== NO_TONE_ASSET_ID);

/** A one-off alarm that has rung opens at the next such time: its own couldn't be saved. */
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

/** Whether both ring at the same time, and on the same days. */
export const hasSameTime = (one: AlarmSchedule, other: AlarmSchedule): boolean =>
  one.recurrence === other.recurrence && one.dateTime.equals(other.dateTime);

function chooseTrigger(input: AlarmFormInput, draft: AlarmDraft) {
  const { schedule, configuration } = draft;
  const { dateTime, recurrence } = input;
  if (!hasSameTime(input, schedule)) {
    return toTrigger(beginToday({ ...schedule, dateTime, recurrence }));
  }
  // Nobody but the service knows when it rings.
  if (recurrence && !getNextRinging(schedule)) return configuration.trigger;
  return toTrigger(schedule);
}

/** Worked out as it's sent. What the person didn't change goes back as it came. */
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
