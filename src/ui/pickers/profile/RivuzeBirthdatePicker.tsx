import { DateTime } from 'luxon';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { isAndroid } from '#native';
import { IcoCalendar } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { SystemPicker } from '../dates/SystemPicker';
import { fieldText } from '../fieldText';
import { getString } from '../strings';
import { defaultYear, firstBirthYear } from './birthYears';

interface RivuzeBirthdatePickerProps {
  /** The selected birthday. It's the same day everywhere, so both dates are read in UTC. */
  selectedBirthdate?: Date | null;
  onBirthdatePicked: (birthdate: Date) => void;
  /** Whether to open only the dialog, without the field. Android only. */
  standAlone?: boolean;
  /** Called when the dialog was closed without a date. Android only. */
  onDismiss?: () => void;
  testID?: string;
}

const getDefaultDate = (): Date => DateTime.utc(defaultYear).toJSDate();

function readInUtc(date: Date | null | undefined): DateTime {
  const isUsable = date && !Number.isNaN(date.getTime());
  return DateTime.fromJSDate(isUsable ? date : getDefaultDate(), { zone: 'utc' });
}

/** A picker for birthdays: wheels on iOS, and on Android a field that opens the system's dialog. */
export function RivuzeBirthdatePicker(props: RivuzeBirthdatePickerProps) {
  const { onBirthdatePicked, onDismiss, standAlone = false, testID } = props;
  const [isAsking, setIsAsking] = useState(false);
  const birthdate = readInUtc(props.selectedBirthdate);
  const hasField = isAndroid() && !standAlone;
  const date = birthdate.toLocaleString(DateTime.DATE_FULL);

  return (
    <>
      {hasField && (
        <Pressable
          role="button"
          aria-label={getString('birthdate_value', { date })}
          testID={testID}
          onPress={() => setIsAsking(true)}
          style={({ pressed }) => [styles.field, pressed && styles.pressed]}
        >
          <RivuzeText style={styles.date}>{date}</RivuzeText>
          <IcoCalendar />
        </Pressable>
      )}
      <SystemPicker
        shouldRenderPicker={standAlone || isAsking}
        accessibilityLabel={getString('birthdate')}
        testID={hasField ? undefined : testID}
        containerStyle={styles.wheels}
        choice={{
          mode: 'date',
          value: birthdate.toISODate() ?? '',
          minimum: `${firstBirthYear}-01-01`,
          maximum: DateTime.now().toISODate(),
          onPick(isoDate) {
            setIsAsking(false);
            onBirthdatePicked(DateTime.fromISO(isoDate, { zone: 'utc' }).toJSDate());
          },
          onDismiss() {
            setIsAsking(false);
            onDismiss?.();
          },
        }}
      />
    </>
  );
}

/** Gets the date that shows while none is selected. */
RivuzeBirthdatePicker.getDefaultDate = getDefaultDate;

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core200,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core400 },
  date: { ...fieldText, flex: 1 },
  wheels: { alignSelf: 'stretch' },
});
