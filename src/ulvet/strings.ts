import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  hello_user: 'Hello user, {name}',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
