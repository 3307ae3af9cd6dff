import * as v from 'valibot';

import { UserSettingsModule, type UserSettingsContract } from '#native';
import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError, executeWithTimeout } from '#platform/utilities';

const log = createLogger('VbmUserSettings');

/** Neither phone nor band tells it: this is what the band has last accepted. */
const allDaySchedule = createPersonRecord('voiceTone.isAllDaySchedule', v.boolean(), {
  isOnlyCopy: true,
});

/** The band has taken it by then: a phone that can't remember it is no failure of the setting. */
async function rememberAllDay(isAllDay: boolean): Promise<void> {
  try {
    // Nothing remembered means no, and leaves nothing of a deleted account.
    if (!isAllDay && (await allDaySchedule.read()) !== true) return;
    await allDaySchedule.write(isAllDay);
  } catch (error) {
    log.error(`The phone forgets whether the band listens all day: ${describeError(error)}`);
  }
}

/** A band that answers late has taken it all the same, and that is remembered. */
const tellBand = (tell: () => Promise<void>, isAllDay: boolean): Promise<void> =>
  executeWithTimeout(async () => {
    await tell();
    await rememberAllDay(isAllDay);
  });

interface UserSettingsWithMemory extends UserSettingsContract {
  /** Whether the band listens all day, and not only in its windows. */
  getAllDayScheduleFlag(): Promise<boolean>;
}

/**
 * The person's settings for tone. Those of the band's schedule need it connected, and reject with a
 * `TimeoutError` when it doesn't answer.
 */
export const UserSettings: UserSettingsWithMemory = {
  getCalendarSyncIsEnabled: () => UserSettingsModule.getCalendarSyncIsEnabled(),
  setCalendarSyncIsEnabled: (isEnabled) => UserSettingsModule.setCalendarSyncIsEnabled(isEnabled),
  getCalendarIdsExcludeList: () => UserSettingsModule.getCalendarIdsExcludeList(),
  setCalendarIdsExcludeList: (ids) => UserSettingsModule.setCalendarIdsExcludeList(ids),

  getAdcTimeWindows: () => UserSettingsModule.getAdcTimeWindows(),
  setAdcTimeWindows: (windows) =>
    tellBand(() => UserSettingsModule.setAdcTimeWindows(windows), false),
  getAdcScheduleFrequency: () => UserSettingsModule.getAdcScheduleFrequency(),
  setAdcScheduleFrequency: (frequency) =>
    executeWithTimeout(() => UserSettingsModule.setAdcScheduleFrequency(frequency)),
  getAllDayScheduleFlag: async () => (await allDaySchedule.read()) === true,
  setAllDayScheduleFlag: (isAllDay) =>
    tellBand(() => UserSettingsModule.setAllDayScheduleFlag(isAllDay), isAllDay),

  async clearAllUserSettings() {
    await UserSettingsModule.clearAllUserSettings();
    await rememberAllDay(false);
  },
};

/** For a band that has lost them, or never had them. What the phone remembers stays as it is. */
export async function sendScheduleAgain(): Promise<void> {
  const frequency = await UserSettingsModule.getAdcScheduleFrequency();
  await executeWithTimeout(() => UserSettingsModule.setAdcScheduleFrequency(frequency));
  const windows = await UserSettingsModule.getAdcTimeWindows();
  // Without any, a band that is too old for them has all it needs.
  if (windows.length > 0) {
    await executeWithTimeout(() => UserSettingsModule.setAdcTimeWindows(windows));
  }
  if (await UserSettings.getAllDayScheduleFlag()) {
    await executeWithTimeout(() => UserSettingsModule.setAllDayScheduleFlag(true));
  }
}

export const { getCalendarSyncIsEnabled, setCalendarSyncIsEnabled } = UserSettings;
/** The calendars whose events are left out. */
export const { getCalendarIdsExcludeList, setCalendarIdsExcludeList } = UserSettings;
