/*
 * Draws the sheet between the start button and the start itself: the program's title, its
 * duration, the reminder's settings, and a button in the footer. It keeps no state; each change of
 * the reminder goes to the parent and comes back as a prop, so that the parent has it when the
 * start is requested.
 */
import { StyleSheet } from 'react-native';

import { ReminderSettingContent } from '#programs/adherence';
import type { AdherenceReminderSettings, ProgramDetailComponents } from '#programs/base';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ProgramCTAButton } from './ProgramCTAButton';

interface StartSheetProps {
  isVisible: boolean;
  content: ProgramDetailComponents;
  buttonText: string;
  isStarting: boolean;
  /** The reminder that the person has chosen so far. */
  reminder: AdherenceReminderSettings | undefined;
  onReminderChange: (reminder: AdherenceReminderSettings) => void;
  onStart: () => void;
  /**
   * Called when the sheet is closed by touch, not when the start button is pressed. The parent
   * closes the sheet itself once it knows the outcome.
   */
  onDismiss: () => void;
}

/** The last step before a program begins, in which the person sets a reminder. */
export function StartSheet({ content, reminder, onReminderChange, ...props }: StartSheetProps) {
  // The duration and the reminder are each left out if the content lacks them. Until the person
  // chooses, the catalog's default time is shown with the reminder off. A chosen 0 is kept: 7:00
  // with a default of 20:30 gives 7 and 0, not 7 and 30.
  const { contentIdentifier, duration, adherenceReminder } = content;
  return (
    <RivuzeBottomSheet
      testID="start-experiment-modal"
      visible={props.isVisible}
      onCloseTouch={props.onDismiss}
      title={content.contentTitle}
      contentContainerStyleOverride={styles.content}
      footer={
        <ProgramCTAButton
          title={props.buttonText}
          isLoading={props.isStarting}
          onPress={props.onStart}
        />
      }
    >
      {duration && (
        <RivuzeText>{getString('start_sheet_text', { duration: duration.description })}</RivuzeText>
      )}
      {adherenceReminder && (
        <ReminderSettingContent
          adherenceReminderSettings={{
            defaultHour: reminder?.reminderHour ?? adherenceReminder.defaultHour,
            defaultMinute: reminder?.reminderMinute ?? adherenceReminder.defaultMinute,
          }}
          adherenceReminderEnabled={reminder?.adherenceReminderEnabled ?? false}
          onNotificationSettingsChanged={onReminderChange}
          catalogExperimentId={contentIdentifier.contentId}
          catalogExperimentVersionId={contentIdentifier.revisionId}
          displayMode="FullTimePicker"
        />
      )}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: rivuzeSpacing.medium, paddingTop: 0 } });
