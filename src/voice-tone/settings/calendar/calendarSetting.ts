import { requestFeedReload } from '#home/feed';
import { createLogger, createSerialQueue, describeError } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import {
  getCalendarIdsExcludeList,
  getCalendarSyncIsEnabled,
  setCalendarIdsExcludeList,
  setCalendarSyncIsEnabled,
} from '../../data/band';
import { calendarPermission } from '../../data/calendar';
import { vbmCounterMetricsRecorder, vbmDomainLogEvent } from '../../features';
import { vbmL10n } from '../../strings';

const log = createLogger('CalendarSyncToggle');
const { recordCounter } = vbmCounterMetricsRecorder;

export const logEvent = (name: string) =>
  void vbmDomainLogEvent({ name, attributes: {}, metrics: {} });

/**
 * Reloads the feed, whose cards name events too. Pages check the setting when they come to the
 * front.
 */
const tellFeed = () => requestFeedReload({ domain: 'Tone' });

function reportFailure(error: unknown) {
  log.error(`Error setting calendar sync setting: ${describeError(error)}`);
  toastApi.showToast({
    toastID: 'toggle-calendar-sync-setting-failed',
    toastCategory: 'vbm',
    toastType: 'error',
    text: vbmL10n.getString('calendar_sync_error_toast_text'),
  });
}

/** Changes the setting, and answers whether that has worked. Shows an error if not. */
export async function attemptUpdateUserSettingEnabled(isEnabled: boolean): Promise<boolean> {
  try {
    if ((await getCalendarSyncIsEnabled()) === isEnabled) return true;
    await setCalendarSyncIsEnabled(isEnabled);
    recordCounter('SetCalendarSyncSettingSuccessRate', 'SuccessRate', 1);
    tellFeed();
    return true;
  } catch (error) {
    recordCounter('SetCalendarSyncSettingSuccessRate', 'SuccessRate', 0);
    reportFailure(error);
    return false;
  }
}

/**
 * Turns calendar sync on, and then asks for the permission. Without that, the setting has no effect
 * yet.
 */
export async function enableCalendarSync(): Promise<'enabled' | 'denied' | 'failed'> {
  if (!(await attemptUpdateUserSettingEnabled(true))) return 'failed';

  if (!(await calendarPermission.promptForPermission())) {
    log.info('Calendar permission rejected');
    logEvent('vbm_calendar_sync_toggle_permission_denied');
    return 'denied';
  }
  log.info('Did enable calendar sync');
  recordCounter('SetCalendarSyncSettingEnabled', 'count');
  logEvent('vbm_calendar_sync_toggle_enable');
  tellFeed();
  return 'enabled';
}

const inTurn = createSerialQueue();

/** Excludes a calendar. Answers all that are excluded now, or null after a failure. */
export const leaveCalendarOut = (
  calendarId: string,
  isLeftOut: boolean,
): Promise<string[] | null> =>
  // Changes take turns. If two calendars were switched at once, the second change would undo the
  // first.
  inTurn(async () => {
    try {
      const others = (await getCalendarIdsExcludeList()).filter((id) => id !== calendarId);
      const excluded = isLeftOut ? [...others, calendarId] : others;
      await setCalendarIdsExcludeList(excluded);
      log.info(`Calendar is ${isLeftOut ? 'disabled' : 'enabled'} in calendar selection setting`);
      tellFeed();
      return excluded;
    } catch (error) {
      reportFailure(error);
      return null;
    }
  });
