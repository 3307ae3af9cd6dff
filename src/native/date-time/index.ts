export { NativeDateTimePicker } from './NativeDateTimePicker';
export type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';
