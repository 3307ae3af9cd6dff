export { getTimeGranularityLabel } from './time-window/getTimeGranularityLabel';
export { getTimeWindowTitle } from './time-window/getTimeWindowTitle';
export {
  filterButtonID,
  nextButtonID,
  RivuzeTimeWindowPicker,
  type TimeWindowOption,
} from './time-window/RivuzeTimeWindowPicker';

export type { DayPress } from './picker/CalendarDay';
export { RivuzeCalendarPickerButtonWrapper } from './picker/RivuzeCalendarPickerButtonWrapper';
export { type DayComponentProps, useCustomDayComponent } from './picker/useCustomDayComponent';

export { RivuzeDatePager } from './RivuzeDatePager';
export { RivuzeDateStripController } from './RivuzeDateStripController';
