import type { AdcTimeWindow, UserSettingsContract } from '#native';

import { changeEar } from '../band/ear/ear';
import { readBand } from '../band/runBands';
import { simulateModule } from '../bridge/simulateModule';
import { currentPersonId } from '../modules/authentication';
import { reachEar } from './enrolment';
import { failure, requirePerson } from './person';
import { toneSettings } from './voiceMemory';

const DAY_SECONDS = 24 * 60 * 60;
/** The first firmware that supports windows for listening. */
const WINDOWS_SINCE = 110;

const own = () => toneSettings.of(currentPersonId() ?? '');

function isSound({
  startTimeFromMidnightSecsLocal: start,
  endTimeFromMidnightSecsLocal: end,
}: AdcTimeWindow) {
  return (
    Number.isInteger(start) &&
    Number.isInteger(end) &&
    0 <= start &&
    start < end &&
    end <= DAY_SECONDS
  );
}

async function reachSchedulingEar() {
  const identity = await reachEar();
  if (readBand(identity).firmware < WINDOWS_SINCE) throw failure('UNSUPPORTED');
  return identity;
}

simulateModule<UserSettingsContract>('UserSettingsModule', {
  getCalendarSyncIsEnabled: async () => own().isCalendarSyncOn,
  setCalendarSyncIsEnabled: async (isCalendarSyncOn) =>
    toneSettings.change(requirePerson(), { isCalendarSyncOn }),
  getCalendarIdsExcludeList: async () => [...own().excludedCalendars],
  setCalendarIdsExcludeList: async (excludedCalendars) =>
    toneSettings.change(requirePerson(), { excludedCalendars }),

  getAdcTimeWindows: async () => [...own().windows],
  async setAdcTimeWindows(windows) {
    const personId = requirePerson();
    if (!windows.every(isSound)) throw failure('INVALID_VALUE');
    changeEar(await reachSchedulingEar(), { windows, isAllDay: false });
    toneSettings.change(personId, { windows });
  },
  getAdcScheduleFrequency: async () => own().frequency,
  async setAdcScheduleFrequency(frequency) {
    const personId = requirePerson();
    changeEar(await reachEar(), { frequency });
    toneSettings.change(personId, { frequency });
  },
  async setAllDayScheduleFlag(isAllDay) {
    requirePerson();
    changeEar(await reachSchedulingEar(), { isAllDay });
  },

  clearAllUserSettings: async () => toneSettings.forget(requirePerson()),
});
