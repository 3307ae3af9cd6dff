export { SlotWidgets, type WidgetListItem } from './SlotWidgets';
export { LoadingState, useSlotWidgets, type SlotWidgetsOptions } from './useSlotWidgets';
export { WidgetWrapperComponent } from './WidgetWrapperComponent';
