export { SlotWidgets, type WidgetListItem } from './SlotWidgets';
export { LoadingState, useSlotWidgets } from './useSlotWidgets';
export { WidgetWrapperComponent } from './WidgetWrapperComponent';
