import type { DateTime } from 'luxon';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { formatAnalogueTimeWithoutPeriodIndicator, getTimePeriodIndicator } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeTimePicker, type TimeOfDay } from '#ui/pickers';
import { formatTime } from '#ui/strings';
import { disabledOpacity, rivuzeSpacing } from '#ui/tokens';

import { closeDialog, PickerSheet } from './PickerSheet';

interface TimeButtonProps {
  dateTime: DateTime;
  onPick: (time: TimeOfDay) => void;
}

/** The button with the alarm's time. */
export function TimeButton({ dateTime, onPick }: TimeButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  const title = alarmLocalization.getString('alarm_form_time_modal_title');
  const close = () => setIsOpen(false);

  return (
    <>
      <Pressable
        role="button"
        aria-label={`${title}, ${formatTime(dateTime)}`}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.time, pressed && styles.pressed]}
      >
        <RivuzeNumberLockup
          size="hero"
          valueUnitPairs={[
            {
              value: formatAnalogueTimeWithoutPeriodIndicator(dateTime),
              unit: getTimePeriodIndicator(dateTime),
            },
          ]}
        />
      </Pressable>
      <PickerSheet isOpen={isOpen} onClose={close} title={title}>
        <RivuzeTimePicker
          accessibilityLabel={title}
          hour={dateTime.hour}
          minute={dateTime.minute}
          onTimeSelected={(time) => {
            onPick(time);
            closeDialog(close);
          }}
          onDismiss={close}
        />
      </PickerSheet>
    </>
  );
}

const styles = StyleSheet.create({
  time: { alignSelf: 'center', paddingHorizontal: rivuzeSpacing.base },
  pressed: { opacity: disabledOpacity },
});
