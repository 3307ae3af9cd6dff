import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  hello_user: 'Hello user, {name}',
};

export const { getString } = createLocalizationHelper({ default: defaultStrings });
