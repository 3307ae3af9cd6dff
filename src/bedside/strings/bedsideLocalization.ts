import { createLocalizationHelper } from '#ui/strings';

import { cardTexts } from './device/cardTexts';
import { commonTexts } from './device/commonTexts';
import { guideTexts } from './device/guideTexts';
import { settingsTexts } from './device/settingsTexts';
import { setUpTexts } from './device/setUpTexts';
import { wifiTexts } from './device/wifiTexts';

/** The texts of the bedside device itself: its set-up, settings, guide and cards. */
export const bedsideLocalization = createLocalizationHelper({
  default: {
    ...commonTexts,
    ...setUpTexts,
    ...wifiTexts,
    ...settingsTexts,
    ...guideTexts,
    ...cardTexts,
  },
});
