export { createDefaultActivityValues } from './ActivityValues';
export { CreateOrUpdateActivityModal } from './CreateOrUpdateActivityModal';
export { ActivityTypePicker } from './pickers/ActivityTypePicker';
export { useManualActivityModal } from './useManualActivityModal';
