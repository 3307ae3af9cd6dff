import { createLocalizationHelper } from '#ui/strings';

import { errorTexts } from './alarms/errorTexts';
import { formTexts } from './alarms/formTexts';
import { listTexts } from './alarms/listTexts';
import { settingsTexts } from './alarms/settingsTexts';

/** The texts of alarms and lights. Both registrations of the alarm pages use this table. */
export const alarmLocalization = createLocalizationHelper({
  default: { ...listTexts, ...formTexts, ...settingsTexts, ...errorTexts },
});
