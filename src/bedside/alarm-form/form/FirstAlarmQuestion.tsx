import { useEffect, useEffectEvent } from 'react';

import { alarmLocalization } from '#bedside/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { logSheetShown } from '../parts/formEvents';

const { getString } = alarmLocalization;

const ADD = {
  title: 'alarm_save_confirmation_modal_title_add_smart_alarm',
  button: 'alarm_save_confirmation_modal_confirm_button_add_text',
  objectName: 'add-smart-alarm-to-future-alarms-modal-open',
} as const;
const REMOVE = {
  title: 'alarm_save_confirmation_modal_title_remove_wake_up_light',
  button: 'alarm_save_confirmation_modal_confirm_button_remove_text',
  objectName: 'remove-wake-up-light-from-future-alarms-modal-open',
} as const;
const ADD_AND_REMOVE = {
  title: 'alarm_save_confirmation_modal_title_add_smart_alarm_and_remove_wake_up_light',
  button: 'alarm_save_confirmation_modal_confirm_button_add_and_remove_text',
  objectName: 'add-smart-alarm-and-remove-wake-up-light-modal-open',
} as const;

interface FirstAlarmQuestionProps {
  isOpen: boolean;
  /** Closes the question without saving. */
  onClose: () => void;
  smart: boolean;
  light: boolean;
  onAnswer: (isForFutureAlarms: boolean) => void;
}

/**
 * Asks whether later alarms should be like the first one, if that differs from the device's
 * defaults.
 */
export function FirstAlarmQuestion(props: FirstAlarmQuestionProps) {
  const { isOpen, smart, light, onAnswer } = props;
  const withSmartAlarm = light ? ADD : ADD_AND_REMOVE;
  const { title, button, objectName } = smart ? withSmartAlarm : REMOVE;

  const tellShown = useEffectEvent(() =>
    logSheetShown({
      eventDescription: 'Save confirmation modal shown',
      objectName,
      objectValue: getString(title),
    }),
  );
  useEffect(() => {
    if (isOpen) tellShown();
  }, [isOpen]);

  return (
    <RivuzeBottomSheetContent
      visible={isOpen}
      onCloseTouch={props.onClose}
      headline={getString(title)}
      ctaButtonText={getString(button)}
      ctaButtonOnPress={() => onAnswer(true)}
      linkButtonText={getString('alarm_save_confirmation_modal_cancel_button_text')}
      linkButtonOnPress={() => onAnswer(false)}
    >
      {getString('alarm_save_confirmation_modal_text')}
    </RivuzeBottomSheetContent>
  );
}
