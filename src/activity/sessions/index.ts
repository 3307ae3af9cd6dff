export {
  createDefaultActivityValues,
  type ActivityTotalTime,
  type ActivityValues,
} from './ActivityValues';
export { CreateOrUpdateActivityModal } from './CreateOrUpdateActivityModal';
export { ActivityTypePicker } from './pickers/ActivityTypePicker';
export { DEFAULT_DATA_SOURCE, useManualActivityModal } from './useManualActivityModal';
