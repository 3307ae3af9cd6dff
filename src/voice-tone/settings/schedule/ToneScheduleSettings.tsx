import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdcTimeWindow } from '#native';
import { createLogger, describeError, ONE_SECOND_MS, sleep } from '#platform/utilities';
import { RivuzeListItem, RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings, formatTime } from '#ui/strings';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { UserSettings } from '../../data/band';
import { vbmCounterMetricsRecorder, vbmDomainLogEvent } from '../../features';
import { vbmL10n } from '../../strings';
import { BatchTimeWindowPicker } from './BatchTimeWindowPicker';
import { BatteryLifeEstimatorContext } from './BatteryLifeEstimatorContext';
import { ScheduleObstacleSheets } from './blockedSheets';
import { DEFAULT_TIME_WINDOW, MAX_TIME_WINDOW_COUNT, toEditedWindow } from './schedule';
import { useScheduleGate } from './useScheduleGate';

const { getString } = vbmL10n;
const log = createLogger('ToneScheduleSettings');

const logEvent = (name: string) => void vbmDomainLogEvent({ name, attributes: {}, metrics: {} });

function showError(toastID: string, text: string) {
  toastApi.showToast({ toastID, toastCategory: 'vbm', toastType: 'error', text });
}

function describeWindow(window: AdcTimeWindow): string {
  const { start, end } = toEditedWindow(window);
  return getString('schedule_settings_window', {
    start: start ? formatTime(start) : '',
    end: end ? formatTime(end) : '',
  });
}

/**
 * Switches between all day and windows. Answers the band's present windows, or undefined if they
 * stay the same.
 */
async function writeAllDay(isAllDay: boolean): Promise<AdcTimeWindow[] | undefined> {
  await sleep(ONE_SECOND_MS);
  const stored = await UserSettings.getAdcTimeWindows();
  if (isAllDay || stored.length > 0) {
    await UserSettings.setAllDayScheduleFlag(isAllDay);
    return undefined;
  }
  // People who switch to windows but have none get the default one.
  const windows = [DEFAULT_TIME_WINDOW];
  await UserSettings.setAdcTimeWindows(windows);
  return windows;
}

interface ToneScheduleSettingsProps {
  isUserEnrolled: boolean;
  onSetIsScheduledModeToggleInProgress: (isInProgress: boolean) => void;
}

/** The setting for when the band listens: all day, or in up to two windows. */
export function ToneScheduleSettings(props: ToneScheduleSettingsProps) {
  const { isUserEnrolled, onSetIsScheduledModeToggleInProgress: tellProgress } = props;
  const { schedule, readAgain, setAdcTimeWindows, setIsAllDayScheduleEnabled } = useContext(
    BatteryLifeEstimatorContext,
  );
  const gate = useScheduleGate();
  const [editor, setEditor] = useState<'add' | 'edit' | null>(null);
  const windows = schedule?.windows ?? [];

  /** Changes the setting, and answers whether the band has accepted it. */
  async function changeAllDay(isAllDay: boolean): Promise<boolean> {
    if (!gate.pass()) return false;
    tellProgress(true);
    try {
      const newWindows = await writeAllDay(isAllDay);
      if (newWindows) setAdcTimeWindows(newWindows);
      setIsAllDayScheduleEnabled(isAllDay);
      logEvent(isAllDay ? 'vbm_time_windows_toggled_off' : 'vbm_time_windows_toggled_on');
      vbmCounterMetricsRecorder.recordCounter(
        'VbmScheduleSettingsToggledOn',
        'rate',
        isAllDay ? 0 : 1,
      );
      return true;
    } catch (error) {
      log.error(`The band didn't take a change of its schedule: ${describeError(error)}`);
      showError('tone-schedule-toggle-failure', getString('schedule_settings_toggle_failed'));
      return false;
    } finally {
      tellProgress(false);
    }
  }

  function edit() {
    if (!gate.passAndRecord('tone_settings')) return;
    setEditor('edit');
    logEvent('vbm_battery_click_edit_schedules');
  }

  function add() {
    if (!gate.pass()) return;
    logEvent('vbm_battery_click_add_schedules');
    if (windows.length < MAX_TIME_WINDOW_COUNT) return setEditor('add');
    const maxWindows = String(MAX_TIME_WINDOW_COUNT);
    showError(
      'scheduled-too-many-windows',
      getString('scheduled_too_many_windows', { maxWindows }),
    );
  }

  const title = getString('schedule_settings_title');
  if (!schedule) {
    return (
      <SettingSection title={title} usePadding={!readAgain}>
        {readAgain ? (
          <RivuzeListItem
            name={getString('schedule_settings_unreadable')}
            rightButton={{ title: commonStrings.getString('try_again'), onPress: readAgain }}
          />
        ) : (
          <RivuzeFixedSkeletonLoading loading lines={2} height={rivuzeSpacing.medium} />
        )}
      </SettingSection>
    );
  }

  return (
    <>
      <SettingSection title={title}>
        <RivuzeListItemToggle
          name={getString('schedule_settings_all_day')}
          description={getString('schedule_settings_all_day_description')}
          value={isUserEnrolled && schedule.isAllDay}
          disabled={!isUserEnrolled}
          allowForceUpdates
          beforeValueChange={changeAllDay}
        />
        {!schedule.isAllDay &&
          windows.map((window) => (
            <RivuzeListItem
              key={window.startTimeFromMidnightSecsLocal}
              name={describeWindow(window)}
            />
          ))}
        {isUserEnrolled && !schedule.isAllDay && windows.length === 0 && (
          <RivuzeListItem name={getString('schedule_settings_no_hours')} />
        )}
      </SettingSection>
      {isUserEnrolled && !schedule.isAllDay && (
        <View style={styles.links}>
          <RivuzeLinkButton text={getString('schedule_settings_add')} onPress={add} />
          {windows.length > 0 && (
            <RivuzeLinkButton text={getString('schedule_settings_edit')} onPress={edit} />
          )}
        </View>
      )}

      <BatchTimeWindowPicker
        visible={editor !== null}
        windows={windows}
        isAdding={editor === 'add'}
        onSaveTimeWindows={() => setEditor(null)}
        onCloseTouch={() => setEditor(null)}
      />
      <ScheduleObstacleSheets gate={gate} />
    </>
  );
}

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: rivuzeSpacing.medium,
    rowGap: rivuzeSpacing.large,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
});
