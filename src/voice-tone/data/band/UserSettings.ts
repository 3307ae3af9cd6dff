import * as v from 'valibot';

import { UserSettingsModule, type UserSettingsContract } from '#native';
import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError, executeWithTimeout } from '#platform/utilities';

const log = createLogger('VbmUserSettings');

/**
 * Whether the band listens all day, as it last accepted. Neither the phone nor the band can be
 * asked for it.
 */
const allDaySchedule = createPersonRecord('voiceTone.isAllDaySchedule', v.boolean(), {
  isOnlyCopy: true,
});

/**
 * Remembers the setting after the band has accepted it. If the phone fails to store it, the setting
 * itself hasn't failed.
 */
async function rememberAllDay(isAllDay: boolean): Promise<void> {
  try {
    // A missing value means false, so that nothing of a deleted account is left.
    if (!isAllDay && (await allDaySchedule.read()) !== true) return;
    await allDaySchedule.write(isAllDay);
  } catch (error) {
    log.error(`The phone forgets whether the band listens all day: ${describeError(error)}`);
  }
}

/**
 * Sends a setting to the band. If the band answers too late, it has still accepted it, and that is
 * remembered.
 */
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
 * The person's settings for tone. Those of the band's schedule need a connected band, and reject
 * with a `TimeoutError` when it doesn't answer.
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

/**
 * Sends the schedule again, to a band that has lost it or never had it. What the phone remembers
 * stays as it is.
 */
export async function sendScheduleAgain(): Promise<void> {
  const frequency = await UserSettingsModule.getAdcScheduleFrequency();
  await executeWithTimeout(() => UserSettingsModule.setAdcScheduleFrequency(frequency));
  const windows = await UserSettingsModule.getAdcTimeWindows();
  // A band that is too old for windows needs nothing, if there are none.
  if (windows.length > 0) {
    await executeWithTimeout(() => UserSettingsModule.setAdcTimeWindows(windows));
  }
  if (await UserSettings.getAllDayScheduleFlag()) {
    await executeWithTimeout(() => UserSettingsModule.setAllDayScheduleFlag(true));
  }
}

export const { getCalendarSyncIsEnabled, setCalendarSyncIsEnabled } = UserSettings;
/** The ids of calendars whose events are left out. */
export const { getCalendarIdsExcludeList, setCalendarIdsExcludeList } = UserSettings;
