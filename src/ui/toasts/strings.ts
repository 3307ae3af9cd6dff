/*
 * Looks up the toasts' own wording by its key.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({ default: { dismiss: 'Dismiss' } });
