import { UserSettingsModule } from '#native';

/** The person's settings for tone. Those of the band's schedule need it connected. */
export const UserSettings = UserSettingsModule;

export const getCalendarSyncIsEnabled = () => UserSettings.getCalendarSyncIsEnabled();
export const setCalendarSyncIsEnabled = (isEnabled: boolean) =>
  UserSettings.setCalendarSyncIsEnabled(isEnabled);
/** The calendars whose events are left out. */
export const getCalendarIdsExcludeList = () => UserSettings.getCalendarIdsExcludeList();
export const setCalendarIdsExcludeList = (calendarIds: string[]) =>
  UserSettings.setCalendarIdsExcludeList(calendarIds);
