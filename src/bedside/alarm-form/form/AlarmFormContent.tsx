import type { DateTime } from 'luxon';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ErrorType } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AlarmErrorModal } from '../AlarmErrorModal';
import { logInteraction } from '../parts/formEvents';
import { AlarmFields } from './AlarmFields';
import { AlarmFormSpinner } from './AlarmFormSpinner';
import { FirstAlarmQuestion } from './FirstAlarmQuestion';
import { useAlarmForm } from './useAlarmForm';
import { useAlarmSaving, type AlarmSavingProps } from './useAlarmSaving';

const { getString } = alarmLocalization;

interface AlarmFormContentProps extends AlarmSavingProps {
  /** The prefix of the form's event names. */
  alarmOperationType: 'create-alarm' | 'edit-alarm';
  submitTitle: string;
  submitEvent: string;
  spinnerText: string;
  isSaving: boolean;
  defaultTone?: AlarmTone;
  /** Called after saving, with the time that the person has chosen. */
  onSaved: (dateTime: DateTime) => void;
  onClose: () => void;
  /** Deletes the alarm. Undefined for a new one. */
  deleteAlarm?: () => Promise<void>;
}

/** The form of one alarm, with the sheets that it opens. */
export function AlarmFormContent(props: AlarmFormContentProps) {
  const { endpoint, draft, alarmOperationType, submitTitle, isSaving, deleteAlarm } = props;
  const form = useAlarmForm(draft, props.defaultTone);
  const { input, errors } = form;
  const saving = useAlarmSaving(props, form, props.onSaved);

  function submit() {
    logInteraction({
      eventDescription: `User clicks on ${submitTitle} alarm`,
      objectName: props.submitEvent,
      objectType: 'BUTTON',
      objectValue: submitTitle,
      eventAction: 'TAP',
      isSetting: '1',
    });
    void saving.submit();
  }

  return (
    // The form is disabled while it's saved, because later changes would be lost.
    <View style={[styles.form, isSaving && styles.resting]}>
      <ScrollView contentContainerStyle={styles.content}>
        {draft.isUnreadable ? (
          <RivuzeText style={styles.unreadable}>{getString('alarm_form_unreadable')}</RivuzeText>
        ) : (
          <AlarmFields endpoint={endpoint} form={form} alarmOperationType={alarmOperationType} />
        )}
      </ScrollView>
      <View style={styles.footer}>
        {errors.map((key) => (
          <RivuzeText key={key} role="alert" style={styles.error}>
            {getString(key)}
          </RivuzeText>
        ))}
        <RivuzeDefaultButton
          style="primary"
          title={submitTitle}
          disabled={errors.length > 0 || isSaving || draft.isUnreadable}
          onPress={submit}
        />
        {deleteAlarm && (
          <RivuzeLinkButton
            isStacked
            text={getString('edit_alarm_modal_delete_button_title')}
            disabled={isSaving}
            onPress={() => void saving.attempt(deleteAlarm)}
            containerStyle={styles.link}
          />
        )}
      </View>
      <AlarmFormSpinner isLoading={isSaving} spinnerText={props.spinnerText} />

      <FirstAlarmQuestion
        isOpen={saving.sheet === 'question'}
        onClose={saving.closeSheet}
        smart={input.smart}
        light={input.light}
        onAnswer={(isForFutureAlarms) => void saving.answerQuestion(isForFutureAlarms)}
      />
      <AlarmErrorModal
        isVisible={saving.sheet === 'error'}
        onCloseTouch={saving.closeSheet}
        alarmErrorProperties={saving.errorProperties}
        actionMap={{
          [ErrorType.ScheduledTimeConflictWithReplace]: () => void saving.replaceConflicting(),
        }}
        doOnCloseActionMap={{
          // If the alarm is gone there is nothing left to change, so the form closes.
          [ErrorType.AlarmNotFound]: async () => props.onClose(),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  resting: { pointerEvents: 'none' },
  content: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  unreadable: { ...rivuzeFontsV2.medium, marginHorizontal: rivuzeSpacing.outsideGutter },
  footer: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  error: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.error },
  link: { alignSelf: 'center' },
});
