export type { ActivityValues } from './ActivityValues';
export { CreateOrUpdateActivityModal } from './CreateOrUpdateActivityModal';
export { updateSession } from './form/saveSession';
export { ActivityTypePicker } from './pickers/ActivityTypePicker';
export { useManualActivityModal } from './useManualActivityModal';
