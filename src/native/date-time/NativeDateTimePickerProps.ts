import type { StyleProp, ViewStyle } from 'react-native';

/**
 * A picker for dates and times. On Android it's a dialog: it opens when it's mounted and answers
 * once, with `onPick` or `onDismiss`, and then the caller has to remove it. On iOS it's part of the
 * page, and `onPick` is called at every change.
 *
 * Values are local, without a time zone: "2025-06-13" for the mode "date", "15:00" for "time", and
 * "2025-06-13T15:00" for "datetime", which Android doesn't have.
 */
export interface NativeDateTimePickerProps {
  mode: 'date' | 'time' | 'datetime';
  value: string;
  /** The earliest value. Android has no limits for times. */
  minimum?: string;
  maximum?: string;
  onPick: (value: string) => void;
  /** Called when the dialog is cancelled. Android only. */
  onDismiss?: () => void;
  /** The picker's form: wheels, or the system's calendar and clock face. By default it's wheels. */
  display?: 'spinner' | 'default';
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
