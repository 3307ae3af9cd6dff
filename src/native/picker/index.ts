export { NativePicker, type NativePickerProps, type PickerItem } from './NativePicker';
