import type { ExtensionName } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

const { getString } = alarmLocalization;

const TEXTS = {
  add: {
    toAll: 'alarm_setting_add_to_all_alarms_title',
    toAllButton: 'alarm_setting_add_to_all_confirmation_button',
    toFuture: 'alarm_setting_add_to_future_alarms_title',
    toFutureButton: 'alarm_setting_add_to_future_alarms_confirmation_button',
  },
  remove: {
    toAll: 'alarm_setting_remove_from_all_alarms_title',
    toAllButton: 'alarm_setting_remove_from_all_confirmation_button',
    toFuture: 'alarm_setting_remove_from_future_alarms_title',
    toFutureButton: 'alarm_setting_remove_from_future_alarms_confirmation_button',
  },
} as const;

const ACTIONS = {
  SLEEP_TRACKING: 'smart_alarm_toggle_title',
  WAKE_UP_LIGHTS: 'wake_up_light_title',
} as const;

export interface Question {
  /** The extension that new alarms are to have, or not. */
  extension: ExtensionName;
  isOn: boolean;
  /** Whether the device has alarms that can be changed too. */
  hasAlarms: boolean;
}

interface DefaultQuestionProps {
  question: Question;
  isOpen: boolean;
  /** Closes the question without a change. */
  onClose: () => void;
  onAnswer: (isForAll: boolean) => void;
}

/** Asks which alarms a changed default should apply to. */
export function DefaultQuestion({ question, isOpen, onClose, onAnswer }: DefaultQuestionProps) {
  const { extension, isOn, hasAlarms } = question;
  const texts = TEXTS[isOn ? 'add' : 'remove'];
  const action = getString(ACTIONS[extension]);

  return (
    <RivuzeBottomSheetContent
      visible={isOpen}
      onCloseTouch={onClose}
      headline={getString(hasAlarms ? texts.toAll : texts.toFuture, { action })}
      ctaButtonText={getString(hasAlarms ? texts.toAllButton : texts.toFutureButton)}
      ctaButtonOnPress={() => onAnswer(hasAlarms)}
      linkButtonText={hasAlarms ? getString('alarm_setting_future_alarms_only_button') : undefined}
      linkButtonOnPress={() => onAnswer(false)}
    />
  );
}
