import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    dismiss: 'Dismiss {title}',
    education_title: 'Good to know',
    education_done: 'Got it',
    education_learn_more: 'Learn more',
    card_position: 'Card {position} of {count}',
  },
});
