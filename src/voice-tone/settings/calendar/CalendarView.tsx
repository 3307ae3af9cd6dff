import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { createLogger } from '#platform/utilities';

import { calendarPermission } from '../../data/calendar';
import { createButtonConfig, ToneGenericDoubleStackBottomSheet } from '../../parts';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { attemptUpdateUserSettingEnabled, enableCalendarSync, logEvent } from './calendarSetting';

const { getString } = vbmL10n;
const log = createLogger('CalendarSyncToggle');

/** The sheets of the calendar setting. The first asks, the others follow the answer. */
export type CalendarSheet = 'enable' | 'denied' | 'permitted';

interface CalendarViewProps {
  /** The open sheet, if any. */
  sheet: CalendarSheet | null;
  onChangeSheet: (sheet: CalendarSheet | null) => void;
  /** Called when calendar events are shown from now on. */
  didEnableCalendarSync?: () => void;
}

/** The sheets on which people allow calendar events to show beside their moments. */
export function CalendarView({ sheet, onChangeSheet, didEnableCalendarSync }: CalendarViewProps) {
  const [isAsking, setIsAsking] = useState(false);
  const [wasDenied, setWasDenied] = useState(false);
  const close = () => onChangeSheet(null);

  async function enable() {
    if (isAsking) return;
    setIsAsking(true);
    const outcome = await enableCalendarSync();
    setIsAsking(false);
    if (outcome === 'failed') return;
    setWasDenied(outcome === 'denied');
    onChangeSheet(outcome === 'denied' ? 'denied' : 'permitted');
    if (outcome === 'enabled') didEnableCalendarSync?.();
  }

  async function goToPhoneSettings() {
    log.info('Going to OS settings to enable calendar permission');
    logEvent('vbm_calendar_sync_toggle_go_to_phone_settings');
    if (!(await attemptUpdateUserSettingEnabled(true))) return;
    close();
    await calendarPermission.goToSettingsPage();
  }

  function manageCalendars() {
    close();
    navigate('CalendarSyncSettingPage');
  }

  const later = (key: VbmStringKey, testID: string) =>
    createButtonConfig(getString(key), close, testID);

  return (
    <>
      <ToneGenericDoubleStackBottomSheet
        visible={sheet === 'enable'}
        headerTitle={getString('calendar_sync_enable_title')}
        headerStyles={styles.header}
        bodyText={getString(
          wasDenied
            ? 'calendar_sync_enable_description_after_denial'
            : 'calendar_sync_enable_description',
        )}
        confirmButtonConfig={createButtonConfig(
          getString('calendar_sync_enable_button'),
          () => void enable(),
          'enable-calendar-sync',
        )}
        cancelButtonConfig={later(
          'calendar_sync_button_set_up_later',
          'enable-calendar-sync-later',
        )}
      />
      <ToneGenericDoubleStackBottomSheet
        visible={sheet === 'denied'}
        headerTitle={getString('calendar_sync_denied_permission_title')}
        headerStyles={styles.header}
        bodyNumberedList={{
          texts: [
            getString('calendar_permission_problem_bullet_1'),
            getString('calendar_permission_problem_bullet_2'),
          ],
        }}
        confirmButtonConfig={createButtonConfig(
          getString('calendar_sync_button_go_to_phone_settings'),
          () => void goToPhoneSettings(),
          'denied-calendar-permission-go-to-settings',
        )}
        cancelButtonConfig={later(
          'calendar_sync_button_set_up_later',
          'denied-calendar-permission-set-up-later',
        )}
      />
      <ToneGenericDoubleStackBottomSheet
        visible={sheet === 'permitted'}
        showSuccessCheckmark
        headerTitle={getString('calendar_sync_permitted_permission_title')}
        headerStyles={styles.header}
        bodyText={getString('calendar_sync_permitted_permission_description')}
        confirmButtonConfig={createButtonConfig(
          getString('calendar_sync_button_manage_calendars'),
          manageCalendars,
          'permitted-calendar-permission-go-to-app-settings',
        )}
        cancelButtonConfig={later(
          'calendar_sync_button_i_am_done_today',
          'permitted-calendar-permission-i-am-done-today',
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ header: { alignItems: 'flex-start' } });
