import * as v from 'valibot';

import { UserSettingsModule, type UserSettingsContract } from '#native';
import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('VbmUserSettings');

/** Neither phone nor band tells it: this is what the band has last accepted. */
const allDaySchedule = createPersonRecord('voiceTone.isAllDaySchedule', v.boolean(), {
  isOnlyCopy: true,
});

/** The band has taken it by then: a phone that can't remember it is no failure of the setting. */
const rememberAllDay = (isAllDay: boolean): Promise<void> =>
  allDaySchedule
    .write(isAllDay)
    .catch((error: unknown) =>
      log.error(`The phone forgets whether the band listens all day: ${describeError(error)}`),
    );

interface UserSettingsWithMemory extends UserSettingsContract {
  /** Whether the band listens all day, and not only in its windows. */
  getAllDayScheduleFlag(): Promise<boolean>;
}

/** The person's settings for tone. Those of the band's schedule need it connected. */
export const UserSettings: UserSettingsWithMemory = {
  getCalendarSyncIsEnabled: () => UserSettingsModule.getCalendarSyncIsEnabled(),
  setCalendarSyncIsEnabled: (isEnabled) => UserSettingsModule.setCalendarSyncIsEnabled(isEnabled),
  getCalendarIdsExcludeList: () => UserSettingsModule.getCalendarIdsExcludeList(),
  setCalendarIdsExcludeList: (ids) => UserSettingsModule.setCalendarIdsExcludeList(ids),

  getAdcTimeWindows: () => UserSettingsModule.getAdcTimeWindows(),
  async setAdcTimeWindows(windows) {
    await UserSettingsModule.setAdcTimeWindows(windows);
    await rememberAllDay(false);
  },
  getAdcScheduleFrequency: () => UserSettingsModule.getAdcScheduleFrequency(),
  setAdcScheduleFrequency: (frequency) => UserSettingsModule.setAdcScheduleFrequency(frequency),
  getAllDayScheduleFlag: async () => (await allDaySchedule.read()) === true,
  async setAllDayScheduleFlag(isAllDay) {
    await UserSettingsModule.setAllDayScheduleFlag(isAllDay);
    await rememberAllDay(isAllDay);
  },

  async clearAllUserSettings() {
    await UserSettingsModule.clearAllUserSettings();
    await rememberAllDay(false);
  },
};

export const { getCalendarSyncIsEnabled, setCalendarSyncIsEnabled } = UserSettings;
/** The calendars whose events are left out. */
export const { getCalendarIdsExcludeList, setCalendarIdsExcludeList } = UserSettings;
