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

/** The feed's cards name events too. Pages look for themselves when they come to the front. */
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

/** Answers whether the setting is now as wanted. A failure tells the person. */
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

/** Sets it first, and then asks for the permission. Without that, the setting waits for it. */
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

/** Answers with the calendars that are left out now, or null when that has failed. */
export const leaveCalendarOut = (
  calendarId: string,
  isLeftOut: boolean,
): Promise<string[] | null> =>
  // One after another, or of two that are switched at once the second would undo the first.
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
