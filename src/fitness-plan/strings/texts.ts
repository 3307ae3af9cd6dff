import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { goalTexts } from './tables/goals';
import { hubTexts } from './tables/hub';
import { intakeTexts } from './tables/intake';
import { notificationTexts } from './tables/notifications';
import { progressTexts } from './tables/progress';
import { questionnaireTexts } from './tables/questionnaires';
import { resultsTexts } from './tables/results';
import { upNextTexts } from './tables/upNext';

/** The texts of the plan, the fitness hub and the questionnaires. */
const planLocalization = createLocalizationHelper({
  default: {
    ...goalTexts,
    ...intakeTexts,
    ...resultsTexts,
    ...progressTexts,
    ...upNextTexts,
    ...hubTexts,
    ...notificationTexts,
    ...questionnaireTexts,
  },
});

/** The keys of texts that need no parameters, or only the named ones. */
export type PlanStringKey<Name = never> = StringKeyOf<typeof planLocalization.getString, Name>;

export const { getString } = planLocalization;
