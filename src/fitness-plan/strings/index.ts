export { getString, type PlanStringKey } from './texts';
export { showPfpErrorToast, showPfpInfoToast } from './toasts';
