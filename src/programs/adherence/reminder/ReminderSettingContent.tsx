import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import {
  useArePhoneNotificationsForbidden,
  useNotificationPermission,
} from '#platform/notifications';
import { describeError } from '#platform/utilities';
import { handleRiDezError, type AdherenceReminderSettings } from '#programs/base';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeTimePicker, type TimeOfDay } from '#ui/pickers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeNotificationSettingsBottomSheet } from '#ui/sheets';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { logNotificationSettingUpdate } from './logNotificationSettingUpdate';

interface ReminderSettingContentProps {
  /** The time with which the setting starts. */
  adherenceReminderSettings: { defaultHour: number; defaultMinute: number };
  adherenceReminderEnabled: boolean;
  /** Stores the settings. If it rejects, the control moves back and the person is told. */
  onNotificationSettingsChanged: (settings: AdherenceReminderSettings) => Promise<void> | void;
  catalogExperimentId: string;
  /** The program's revision. */
  catalogExperimentVersionId: string;
  /**
   * Whether a link opens the time picker, or it shows from the start. On Android it's always a
   * dialog.
   */
  displayMode: 'LinkTimePicker' | 'FullTimePicker';
}

/** Switches a program's daily reminder on and off, and sets its time. */
export function ReminderSettingContent(props: ReminderSettingContentProps) {
  const { defaultHour, defaultMinute } = props.adherenceReminderSettings;
  const [shown, setShown] = useState<AdherenceReminderSettings>({
    adherenceReminderEnabled: props.adherenceReminderEnabled,
    reminderHour: defaultHour,
    reminderMinute: defaultMinute,
  });
  const kept = useRef(shown);
  const [isPicking, setIsPicking] = useState(
    props.displayMode === 'FullTimePicker' && !isAndroid(),
  );
  const isForbidden = useArePhoneNotificationsForbidden();
  const { ask, isSheetVisible, hideSheet } = useNotificationPermission();

  async function change(settings: AdherenceReminderSettings, loggedState: boolean) {
    const { reminderHour, reminderMinute } = settings;
    logNotificationSettingUpdate(
      loggedState,
      reminderHour,
      reminderMinute,
      props.catalogExperimentId,
      props.catalogExperimentVersionId,
    );
    setShown(settings);
    try {
      await props.onNotificationSettingsChanged(settings);
      kept.current = settings;
    } catch (error) {
      // Restores the last setting, unless the person has changed it again meanwhile.
      setShown((now) => (now === settings ? kept.current : now));
      await handleRiDezError({
        internalErrorMessage: `The reminder can't be stored: ${describeError(error)}`,
        displayTextKey: 'ridez_render_error',
        toastId: 'RidezReminderError',
      });
    }
  }

  function turn(isOn: boolean) {
    void change({ ...shown, adherenceReminderEnabled: isOn }, isOn);
  }

  function saveReminderTime({ hour, minute }: TimeOfDay) {
    if (isAndroid()) setIsPicking(false);
    if (hour === shown.reminderHour && minute === shown.reminderMinute) return;
    const settings = { ...shown, reminderHour: hour, reminderMinute: minute };
    void change(settings, shown.adherenceReminderEnabled && !isForbidden);
  }

  const time = formatTime({ hour: shown.reminderHour, minute: shown.reminderMinute });
  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <View style={styles.words}>
          <RivuzeText>{getString('reminder_toggle')}</RivuzeText>
          <RivuzeLinkButton
            text={time}
            accessibilityLabel={`${getString('reminder_time')}: ${time}`}
            onPress={() => setIsPicking(!isPicking)}
            containerStyle={styles.time}
          />
        </View>
        <RivuzeToggleSwitch
          accessibilityLabel={getString('reminder_toggle')}
          // Without the permission no reminder comes, even if one is stored.
          value={shown.adherenceReminderEnabled && !isForbidden}
          allowForceUpdates
          beforeValueChange={(isOn) => !isOn || ask(() => turn(true))}
          onValueChange={turn}
        />
      </View>
      {isPicking && (
        <RivuzeTimePicker
          accessibilityLabel={getString('reminder_time')}
          hour={shown.reminderHour}
          minute={shown.reminderMinute}
          onTimeSelected={saveReminderTime}
          onDismiss={() => setIsPicking(false)}
        />
      )}
      <RivuzeNotificationSettingsBottomSheet
        isVisible={isSheetVisible}
        onDismissModal={hideSheet}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  words: { flex: 1, gap: rivuzeSpacing.tiny },
  time: { alignSelf: 'flex-start' },
});
