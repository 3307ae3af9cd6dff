import { createToastApi } from './createToastApi';

/** The application's toasts. Those of the band's sync are suppressed until a page needs them. */
export const toastApi = createToastApi({ suppressedToastCategories: new Set(['ui-sync']) });
