import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  hello_user: 'Hello user, {name}',
  no_props: 'No props!',
};

export const { getString } = createLocalizationHelper({ default: defaultStrings });
