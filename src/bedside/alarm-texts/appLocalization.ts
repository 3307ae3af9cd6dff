import { createLocalizationHelper } from '#ui/strings';

import { errorTexts } from './errorTexts';
import { formTexts } from './formTexts';
import { listTexts } from './listTexts';
import { settingsTexts } from './settingsTexts';

/** The texts of alarms and lights. Both registrations of the alarm pages read this one table. */
export const appLocalization = createLocalizationHelper({
  default: { ...listTexts, ...formTexts, ...settingsTexts, ...errorTexts },
});
