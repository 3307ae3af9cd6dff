import { createLocalizationHelper } from '#ui/strings';

import { cardTexts } from './cardTexts';
import { commonTexts } from './commonTexts';
import { guideTexts } from './guideTexts';
import { settingsTexts } from './settingsTexts';
import { setUpTexts } from './setUpTexts';
import { wifiTexts } from './wifiTexts';

/** The texts of the bedside device itself: its set-up, settings, guide and cards. */
export const appLocalization = createLocalizationHelper({
  default: {
    ...commonTexts,
    ...setUpTexts,
    ...wifiTexts,
    ...settingsTexts,
    ...guideTexts,
    ...cardTexts,
  },
});
