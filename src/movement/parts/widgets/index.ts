export { BraskCheckbox } from './BraskCheckbox';
export { BraskNextUpWidget } from './BraskNextUpWidget';
export { EmptyNextUpWidget } from './EmptyNextUpWidget';
