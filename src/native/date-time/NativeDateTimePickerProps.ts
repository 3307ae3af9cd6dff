import type { StyleProp, ViewStyle } from 'react-native';

/**
 * On Android the picker is a dialog: it opens when it's drawn and answers once, with `onPick` or
 * `onDismiss`, after which the caller takes it away. On iOS it stands in the page, and every
 * change is a pick.
 *
 * Values are what calendar and clock show, in no time zone: "2025-06-13" for the mode "date",
 * "15:00" for "time", and "2025-06-13T15:00" for "datetime", which Android doesn't have.
 */
export interface NativeDateTimePickerProps {
  mode: 'date' | 'time' | 'datetime';
  value: string;
  /** Android has no limits for a time. */
  minimum?: string;
  maximum?: string;
  onPick: (value: string) => void;
  onDismiss?: () => void;
  /** Wheels, unless it's the system's calendar or clock face that is wanted. */
  display?: 'spinner' | 'default';
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
