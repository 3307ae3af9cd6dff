import { nativeModule } from '../nativeModule';

/** A time in which the band may listen by itself. Both ends are in seconds after local midnight. */
export interface AdcTimeWindow {
  startTimeFromMidnightSecsLocal: number;
  endTimeFromMidnightSecsLocal: number;
}

export type AdcScheduleFrequency = 'lowFreq' | 'highFreq';

/**
 * The current person's settings for tone. Functions whose names begin with "setAdc" or "setAllDay"
 * wait until the band has the new value. If it isn't connected, they reject, and the old value
 * stays.
 */
export interface UserSettingsContract {
  getCalendarSyncIsEnabled(): Promise<boolean>;
  setCalendarSyncIsEnabled(isEnabled: boolean): Promise<void>;
  getCalendarIdsExcludeList(): Promise<string[]>;
  setCalendarIdsExcludeList(calendarIds: string[]): Promise<void>;

  /** The times in which the band may listen. Empty if none are stored. */
  getAdcTimeWindows(): Promise<AdcTimeWindow[]>;
  /** Replaces the times on the band, and ends the capture for the whole day. */
  setAdcTimeWindows(windows: AdcTimeWindow[]): Promise<void>;
  getAdcScheduleFrequency(): Promise<AdcScheduleFrequency>;
  setAdcScheduleFrequency(frequency: AdcScheduleFrequency): Promise<void>;
  /** Turns the capture for the whole day on or off. This can't be read back. */
  setAllDayScheduleFlag(isAllDay: boolean): Promise<void>;

  /**
   * Deletes all settings. This doesn't need the band, as it doesn't listen without a voice profile,
   * whatever its times are.
   */
  clearAllUserSettings(): Promise<void>;
}

export const UserSettingsModule = nativeModule<UserSettingsContract>('UserSettingsModule');
