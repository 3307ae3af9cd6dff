import { RivuzeListItem, RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { vbmL10n } from '../../strings';
import {
  attemptUpdateUserSettingEnabled,
  enableCalendarSync,
  leaveCalendarOut,
} from './calendarSetting';
import { useCalendarSync } from './useCalendarSync';

const { getString } = vbmL10n;

/** Groups calendars by account, in the phone's order. */
function groupByAccount<Calendar extends { accountName: string }>(calendars: readonly Calendar[]) {
  const accounts = new Set(calendars.map(({ accountName }) => accountName));
  return [...accounts].map((accountName) => ({
    accountName,
    calendars: calendars.filter((calendar) => calendar.accountName === accountName),
  }));
}

export default function CalendarSyncSettingPage() {
  const { known, isOn, refresh, setExcludedIds } = useCalendarSync();

  async function change(isWanted: boolean): Promise<boolean> {
    const isChanged = isWanted
      ? (await enableCalendarSync()) === 'enabled'
      : await attemptUpdateUserSettingEnabled(false);
    await refresh();
    return isChanged;
  }

  async function select(calendarId: string, isSelected: boolean): Promise<boolean> {
    const excluded = await leaveCalendarOut(calendarId, !isSelected);
    if (excluded) setExcludedIds(excluded);
    return excluded !== null;
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('calendar_sync_toggle_title')}>
      <SettingSection>
        <RivuzeListItemToggle
          name={getString('calendar_sync_toggle_title')}
          description={getString('calendar_sync_toggle_description_when_enabled')}
          isFlexibleHeight
          value={isOn}
          disabled={!known}
          allowForceUpdates
          beforeValueChange={change}
        />
        {isOn && known?.allCalendars.length === 0 && (
          <RivuzeListItem name={getString('calendar_sync_no_calendars')} />
        )}
      </SettingSection>
      {isOn &&
        known &&
        groupByAccount(known.allCalendars).map(({ accountName, calendars }) => (
          <SettingSection key={accountName} title={accountName}>
            {calendars.map(({ id, name }) => (
              <RivuzeListItemToggle
                key={id}
                name={name}
                value={!known.excludedIds.includes(id)}
                allowForceUpdates
                beforeValueChange={(isSelected) => select(id, isSelected)}
              />
            ))}
          </SettingSection>
        ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
