import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeListItem, RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';
import { attemptUpdateUserSettingEnabled } from './calendarSetting';
import { CalendarView, type CalendarSheet } from './CalendarView';
import { useCalendarSync } from './useCalendarSync';

const { getString } = vbmL10n;

/** The settings for calendar events: a switch, and a link to the calendars that can be excluded. */
export function CalendarSettings({ isUserEnrolled }: { isUserEnrolled: boolean }) {
  const sync = useCalendarSync();
  const [sheet, setSheet] = useState<CalendarSheet | null>(null);
  const isOn = isUserEnrolled && sync.isOn;
  const { allCalendars = [], excludedIds = [] } = sync.known ?? {};
  const selected = allCalendars.filter(({ id }) => !excludedIds.includes(id));

  async function change(isWanted: boolean): Promise<boolean> {
    if (isWanted) {
      setSheet('enable');
      return false;
    }
    const isChanged = await attemptUpdateUserSettingEnabled(false);
    await sync.refresh();
    return isChanged;
  }

  return (
    <>
      <SettingSection title={getString('calendar_sync_section_title')}>
        <RivuzeListItemToggle
          testID="calendar-setting-container"
          name={getString('calendar_sync_toggle_title')}
          description={getString('calendar_sync_toggle_description')}
          value={isOn}
          disabled={!isUserEnrolled || !sync.known}
          allowForceUpdates
          beforeValueChange={change}
        />
        {isOn && (
          <RivuzeListItem
            testID="calendar-selection-view-select-item-text"
            name={getString('calendar_sync_select_item_text', {
              numberOfCalendarSelected: String(selected.length),
            })}
            onPress={() => navigate('CalendarSyncSettingPage')}
          />
        )}
      </SettingSection>
      {isUserEnrolled && sync.known && !isOn && (
        <View style={styles.link}>
          <RivuzeLinkButton
            size="small"
            testID="vbm-calendar-sync-learn-more"
            text={getString('calendar_sync_learn_more_link')}
            accessibilityLabel={getString('calendar_sync_learn_more_accessibility_text')}
            onPress={() => setSheet('enable')}
          />
        </View>
      )}
      <CalendarView
        sheet={sheet}
        onChangeSheet={setSheet}
        didEnableCalendarSync={() => void sync.refresh()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.medium,
  },
});
