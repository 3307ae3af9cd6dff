import { createToastApi } from './createToastApi';

/** The application's queue. Toasts of the band's sync are silent until a page asks for them. */
export const toastApi = createToastApi({ suppressedToastCategories: new Set(['ui-sync']) });
