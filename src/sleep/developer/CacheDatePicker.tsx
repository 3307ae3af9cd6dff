import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import { NativeDateTimePicker } from '#native/date-time';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const YEARS = 5;

interface CacheDatePickerProps {
  /** A date without a time zone, such as "2025-06-13". */
  selectedDate: string;
  onDatePicked?: (date: string) => void;
}

export function CacheDatePicker({ selectedDate, onDatePicked }: CacheDatePickerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const now = DateTime.now();
  const picker = (
    <NativeDateTimePicker
      accessibilityLabel="Date"
      mode="date"
      value={selectedDate}
      minimum={now.minus({ years: YEARS }).toISODate()}
      maximum={now.toISODate()}
      onPick={(date) => {
        setIsOpen(false);
        onDatePicked?.(date);
      }}
      onDismiss={() => setIsOpen(false)}
    />
  );
  if (!isAndroid()) return picker;

  return (
    <View>
      <RivuzeText style={styles.date}>
        {DateTime.fromISO(selectedDate).toLocaleString(DateTime.DATE_MED)}
      </RivuzeText>
      <RivuzeButtonTextTransparent
        testID="AndroidDatePicker"
        title="pick date to reset to"
        onPress={() => setIsOpen(true)}
      />
      {isOpen && picker}
    </View>
  );
}

const styles = StyleSheet.create({
  date: {
    ...rivuzeFontsV2.numberLarge,
    marginVertical: rivuzeSpacing.base,
    textAlign: 'center',
  },
});
