import { nativeModule } from '../nativeModule';

/** When the band may listen by itself, in seconds after local midnight. */
export interface AdcTimeWindow {
  startTimeFromMidnightSecsLocal: number;
  endTimeFromMidnightSecsLocal: number;
}

export type AdcScheduleFrequency = 'lowFreq' | 'highFreq';

/**
 * The current person's settings for tone. Those that begin with "setAdc" or "setAllDay" reach the
 * band before they settle: they reject, and keep the old value, while it isn't connected.
 */
export interface UserSettingsContract {
  getCalendarSyncIsEnabled(): Promise<boolean>;
  setCalendarSyncIsEnabled(isEnabled: boolean): Promise<void>;
  getCalendarIdsExcludeList(): Promise<string[]>;
  setCalendarIdsExcludeList(calendarIds: string[]): Promise<void>;

  /** Empty when none are stored. */
  getAdcTimeWindows(): Promise<AdcTimeWindow[]>;
  /** Replaces the band's windows, and ends all-day capture. */
  setAdcTimeWindows(windows: AdcTimeWindow[]): Promise<void>;
  getAdcScheduleFrequency(): Promise<AdcScheduleFrequency>;
  setAdcScheduleFrequency(frequency: AdcScheduleFrequency): Promise<void>;
  /** It can't be read back. */
  setAllDayScheduleFlag(isAllDay: boolean): Promise<void>;

  /** Needs no band: without a voice profile it doesn't listen, whatever its windows are. */
  clearAllUserSettings(): Promise<void>;
}

export const UserSettingsModule = nativeModule<UserSettingsContract>('UserSettingsModule');
