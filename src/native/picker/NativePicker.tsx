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
  accessibilityRole?: AccessibilityRole;
  /** The title of Android's dialog. */
  prompt?: string;
  enabled?: boolean;
  style?: StyleProp<TextStyle>;
  /** The style of the wheel's rows on iOS. */
  itemStyle?: StyleProp<TextStyle>;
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
  itemStyle,
  ...rest
}: NativePickerProps<Value>) {
  // The position is used, as the library returns numbers as texts on some platforms.
  function choose(_: unknown, index: number) {
    const item = items[index];
    if (item) onValueChange(item.value, index);
  }

  return (
    <Picker
      {...rest}
      style={[systemLook, style]}
      itemStyle={[{ color: systemLook.color }, itemStyle]}
      aria-label={accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      selectedValue={selectedValue}
      onValueChange={choose}
    >
      {items.map(({ label, value }) => (
        <Picker.Item key={value} label={label} value={value} />
      ))}
    </Picker>
  );
}
