import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    fitness_content_section_title: 'Your Fitness Plan',
    fitness_plan_intervention_content_section_title: 'Keep up with your plan',
  },
});
