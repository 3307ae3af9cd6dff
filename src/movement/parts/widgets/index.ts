export { BraskCheckbox } from './BraskCheckbox';
export {
  BraskNextUpWidget,
  type BraskNextUpWidgetProps,
  measureNextUpPlayer,
} from './BraskNextUpWidget';
export { EmptyNextUpWidget } from './EmptyNextUpWidget';
