import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  generic_error_title: 'Something went wrong',
  generic_error_message: "We couldn't load this page. Please try again in a moment.",
  refused_address_title: "Can't open this page",
  refused_address_message: "Its address isn't one that Orvel opens.",
  no_props: 'No props!',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
