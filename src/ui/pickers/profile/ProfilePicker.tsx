/*
 * Draws an optional heading above a native picker, with an optional icon beside it. The pickers
 * built on it supply the items, the selected value and a title, and get the person's choice back
 * through `onValueChange`. It keeps no state, so a new choice shows as selected only once the
 * caller passes it back in.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { NativePicker, type NativePickerProps } from '#native/picker';
import { RivuzeText } from '#ui/text';
import { capitals, rivuzeColorsV2, rivuzeFonts, rivuzeSpacing } from '#ui/tokens';

import { fieldText } from '../fieldText';

export interface ProfilePickerProps {
  /**
   * Without the header, the title is still the spoken name.
   */
  showHeaderText?: boolean;
  pickerStyle?: StyleProp<TextStyle>;
  /** An icon that is drawn right after the picker. */
  arrowIcon?: ReactNode;
  testID?: string;
}

interface Content<Value> extends Pick<
  NativePickerProps<Value>,
  'items' | 'selectedValue' | 'onValueChange' | 'prompt' | 'accessibilityRole'
> {
  /** The title for the header. It's also the default for the dialog's title and the spoken name. */
  title: string;
  /**
   * Replaces the title as the spoken name. NumberPicker uses it to speak the current value, such
   * as "150 pounds".
   */
  accessibilityLabel?: string;
  headerTestID?: string;
}

/** The common part of the pickers for the profile's values. */
export function ProfilePicker<Value extends string | number>({
  title,
  showHeaderText,
  headerTestID,
  pickerStyle,
  arrowIcon,
  ...picker
}: ProfilePickerProps & Content<Value>) {
  // The order of the picker's props matters. The title comes before the spread so that a given
  // label or prompt replaces it, and even an explicit undefined does. The style comes after, so
  // that `pickerStyle` adds to the base style.
  return (
    <View style={styles.column}>
      {showHeaderText && (
        <RivuzeText role="heading" testID={headerTestID} style={styles.header}>
          {title}
        </RivuzeText>
      )}
      <View style={styles.row}>
        <NativePicker
          accessibilityLabel={title}
          prompt={title}
          {...picker}
          style={[styles.picker, pickerStyle]}
        />
        {arrowIcon}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: rivuzeSpacing.small },
  header: {
    ...rivuzeFonts.h3,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
    ...capitals,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
  },
  picker: { ...fieldText, flexShrink: 1, width: '100%', minWidth: 0 },
});
