/*
 * Holds the pickers' own texts and exports the function that looks them up by key.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    birth_year_prompt: 'Birth Year',
    birthdate: 'Birth date',
    birthdate_value: 'Birth date, {date}',
    height: 'Height',
    choice: 'Choice',
    previous_choice: 'Previous choice',
    next_choice: 'Next choice',
  },
});
