import { Picker } from '@react-native-picker/picker';
import type { AccessibilityRole, StyleProp, TextStyle } from 'react-native';

import { systemLook } from './systemLook';

export interface PickerItem<Value> {
  label: string;
  value: Value;
}

export interface NativePickerProps<Value> {
  items: readonly PickerItem<Value>[];
  /** The selected value. If it isn't one of the items, the first one shows. */
  selectedValue: Value | undefined;
  onValueChange: (value: Value, index: number) => void;
  accessibilityLabel: string;
  /** The label of a "spinbutton" says the value, too. */
  accessibilityRole?: AccessibilityRole;
  /** The title of Android's dialog. */
  prompt?: string;
  enabled?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/**
 * A picker for one of several items: a wheel on iOS, a dialog on Android, and a drop-down list in
 * the browser.
 */
export function NativePicker<Value extends string | number>({
  items,
  selectedValue,
  onValueChange,
  accessibilityLabel,
  style,
  ...rest
}: NativePickerProps<Value>) {
  // The position is used, as the library returns numbers as texts on some platforms.
  function choose(_: unknown, index: number) {
    const item = items[index];
    if (item) onValueChange(item.value, index);
  }

  const shown = items.find(({ value }) => value === selectedValue) ?? items[0];
  const saysValue = rest.accessibilityRole === 'spinbutton' || !shown;

  return (
    <Picker
      {...rest}
      style={[systemLook, style]}
      itemStyle={{ color: systemLook.color }}
      aria-label={accessibilityLabel}
      // Only for Android, which reads it instead of the selected item.
      accessibilityLabel={saysValue ? accessibilityLabel : `${accessibilityLabel}, ${shown.label}`}
      selectedValue={selectedValue}
      onValueChange={choose}
    >
      {items.map(({ label, value }) => (
        <Picker.Item key={value} label={label} value={value} />
      ))}
    </Picker>
  );
}
