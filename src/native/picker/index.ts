export { NativePicker, type NativePickerProps } from './NativePicker';
