import type { AdcTimeWindow } from '#native';
import type { TimeOfDay } from '#ui/pickers';

export const MAX_TIME_WINDOW_COUNT = 2;
export const DEFAULT_START_HOUR = 9;
export const DEFAULT_END_HOUR = 21;

const SECONDS_IN_HOUR = 3600;
const SECONDS_IN_DAY = 24 * SECONDS_IN_HOUR;

/** The default window, where no schedule is stored. */
export const DEFAULT_TIME_WINDOW: AdcTimeWindow = {
  startTimeFromMidnightSecsLocal: DEFAULT_START_HOUR * SECONDS_IN_HOUR,
  endTimeFromMidnightSecsLocal: DEFAULT_END_HOUR * SECONDS_IN_HOUR,
};

/** A window that is being edited. An end at midnight is that of the day's end. */
export interface EditedWindow {
  start: TimeOfDay | null;
  end: TimeOfDay | null;
}

export const NEW_WINDOW: EditedWindow = { start: null, end: null };

const toTimeOfDay = (seconds: number): TimeOfDay => ({
  hour: Math.floor(seconds / SECONDS_IN_HOUR) % 24,
  minute: Math.floor((seconds % SECONDS_IN_HOUR) / 60),
});

export const toEditedWindow = (window: AdcTimeWindow): EditedWindow => ({
  start: toTimeOfDay(window.startTimeFromMidnightSecsLocal),
  end: toTimeOfDay(window.endTimeFromMidnightSecsLocal),
});

const toSeconds = ({ hour, minute }: TimeOfDay) => hour * SECONDS_IN_HOUR + minute * 60;

/** Converts windows to the band's form, the earliest first. Those without times are left out. */
export function convertToAdcTimeWindows(windows: readonly EditedWindow[]): AdcTimeWindow[] {
  return windows
    .flatMap(({ start, end }) =>
      start && end
        ? {
            startTimeFromMidnightSecsLocal: toSeconds(start),
            endTimeFromMidnightSecsLocal: toSeconds(end) || SECONDS_IN_DAY,
          }
        : [],
    )
    .toSorted((a, b) => a.startTimeFromMidnightSecsLocal - b.startTimeFromMidnightSecsLocal);
}

export type ScheduleFailure =
  | 'undefinedTimeWindowProperties'
  | 'maxNumberExceeded'
  | 'startTimeGreaterThanEndTime'
  | 'windowLengthTooShort'
  | 'overlappingWindows';

const lengthOf = (window: AdcTimeWindow) =>
  window.endTimeFromMidnightSecsLocal - window.startTimeFromMidnightSecsLocal;

/** The first reason why the band can't take these windows. Null if it can. */
export function findScheduleFailure(edited: readonly EditedWindow[]): ScheduleFailure | null {
  const windows = convertToAdcTimeWindows(edited);
  if (windows.length < edited.length) return 'undefinedTimeWindowProperties';
  if (windows.length > MAX_TIME_WINDOW_COUNT) return 'maxNumberExceeded';
  if (windows.some((window) => lengthOf(window) <= 0)) return 'startTimeGreaterThanEndTime';
  if (windows.some((window) => lengthOf(window) < SECONDS_IN_HOUR)) return 'windowLengthTooShort';

  const overlaps = windows.some((window, index) => {
    const next = windows[index + 1];
    return next && next.startTimeFromMidnightSecsLocal < window.endTimeFromMidnightSecsLocal;
  });
  return overlaps ? 'overlappingWindows' : null;
}

const calculateADCTimeWindowHours = (windows: readonly AdcTimeWindow[]): number =>
  windows.reduce((sum, window) => sum + lengthOf(window), 0) / SECONDS_IN_HOUR;

/** The total hours of the windows, as a whole number. */
export const getTotalAdcHours = (windows: readonly AdcTimeWindow[]): number =>
  Math.trunc(calculateADCTimeWindowHours(windows));
