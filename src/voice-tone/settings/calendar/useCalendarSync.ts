import { useEffect, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import type { PhoneCalendar } from '#native';
import { createLogger, describeError, useAppState } from '#platform/utilities';

import { getCalendarIdsExcludeList, getCalendarSyncIsEnabled } from '../../data/band';
import { calendarPermission, getAllCalendars } from '../../data/calendar';

const log = createLogger('CalendarSync');

interface CalendarSync {
  isSettingEnabled: boolean;
  isPermissionGranted: boolean;
  allCalendars: readonly PhoneCalendar[];
  excludedIds: readonly string[];
}

/** Reads the calendar setting. Null when the phone doesn't answer. */
async function readCalendarSync(): Promise<CalendarSync | null> {
  try {
    const [isSettingEnabled, permission, allCalendars, excludedIds] = await Promise.all([
      getCalendarSyncIsEnabled(),
      calendarPermission.hasPermission(),
      getAllCalendars(),
      getCalendarIdsExcludeList(),
    ]);
    log.info(`allCalendarsAddedInPhone: ${allCalendars.length}`);
    const isPermissionGranted = permission === 'granted';
    return { isSettingEnabled, isPermissionGranted, allCalendars, excludedIds };
  } catch (error) {
    log.error(`The setting can't be read: ${describeError(error)}`);
    return null;
  }
}

/**
 * Reads the setting whenever the page comes to the front, because the permission may have changed
 * in the phone's settings. Null until it is known.
 */
export function useCalendarSync() {
  const [known, setKnown] = useState<CalendarSync | null>(null);
  const isFocused = useIsPageFocused();
  const appState = useAppState();
  const isInFront = isFocused && appState === 'active';

  const keep = (read: CalendarSync | null) => setKnown((before) => read ?? before);

  useEffect(() => {
    if (isInFront) void readCalendarSync().then(keep);
  }, [isInFront]);

  return {
    known,
    /** Calendar sync needs both the setting and the permission. */
    isOn: known !== null && known.isSettingEnabled && known.isPermissionGranted,
    refresh: async () => keep(await readCalendarSync()),
    setExcludedIds: (excludedIds: readonly string[]) =>
      setKnown((before) => before && { ...before, excludedIds }),
  };
}
