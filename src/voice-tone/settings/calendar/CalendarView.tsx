import { useState } from 'react';

import { navigate } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { calendarPermission } from '../../data/calendar';
import { vbmL10n } from '../../strings';
import { attemptUpdateUserSettingEnabled, enableCalendarSync, logEvent } from './calendarSetting';

const { getString } = vbmL10n;
const log = createLogger('CalendarSyncToggle');

/** The first asks, the others follow from the answer. */
export type CalendarSheet = 'enable' | 'denied' | 'permitted';

interface CalendarViewProps {
  /** The one in front, if any. */
  sheet: CalendarSheet | null;
  onChangeSheet: (sheet: CalendarSheet | null) => void;
  /** Events are shown from now on. */
  didEnableCalendarSync?: () => void;
}

/** The sheets on which somebody allows the events of their calendars beside their moments. */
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

  return (
    <>
      <RivuzeBottomSheetContent
        visible={sheet === 'enable'}
        testID="vbm-landing-page-calendar-sync-bottom-sheet"
        onCloseTouch={close}
        headline={getString('calendar_sync_enable_title')}
        ctaButtonText={getString('calendar_sync_enable_button')}
        ctaButtonOnPress={() => void enable()}
        linkButtonText={getString('calendar_sync_button_set_up_later')}
        linkButtonOnPress={close}
      >
        {getString(
          wasDenied
            ? 'calendar_sync_enable_description_after_denial'
            : 'calendar_sync_enable_description',
        )}
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        visible={sheet === 'denied'}
        onCloseTouch={close}
        headline={getString('calendar_sync_denied_permission_title')}
        ctaButtonText={getString('calendar_sync_button_go_to_phone_settings')}
        ctaButtonTestId="denied-calendar-permission-go-to-settings"
        ctaButtonOnPress={() => void goToPhoneSettings()}
        linkButtonText={getString('calendar_sync_button_set_up_later')}
        linkButtonTestId="denied-calendar-permission-set-up-later"
        linkButtonOnPress={close}
      >
        <RivuzeNumberedList
          texts={[
            getString('calendar_permission_problem_bullet_1'),
            getString('calendar_permission_problem_bullet_2'),
          ]}
        />
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        visible={sheet === 'permitted'}
        onCloseTouch={close}
        headline={getString('calendar_sync_permitted_permission_title')}
        ctaButtonText={getString('calendar_sync_button_manage_calendars')}
        ctaButtonTestId="permitted-calendar-permission-go-to-app-settings"
        ctaButtonOnPress={manageCalendars}
        linkButtonText={getString('calendar_sync_button_i_am_done_today')}
        linkButtonTestId="permitted-calendar-permission-i-am-done-today"
        linkButtonOnPress={close}
      >
        {getString('calendar_sync_permitted_permission_description')}
      </RivuzeBottomSheetContent>
    </>
  );
}
