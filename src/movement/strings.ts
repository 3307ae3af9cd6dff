import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { baseTexts } from './base/strings';
import { captureTexts } from './capture/strings';
import { cardTexts } from './feed/strings';
import { landingTexts } from './pages/landing/strings';
import { resultsTexts } from './pages/results/strings';
import { setupTexts } from './pages/setup/strings';
import { welcomeTexts } from './pages/welcome/strings';
import { explanationTexts } from './views/explanations/strings';
import { scoreTexts } from './views/scores/strings';

/** The texts of the whole assessment. Each folder has its own `strings.ts`. */
export const braskLocalization = createLocalizationHelper({
  default: {
    ...baseTexts,
    ...captureTexts,
    ...scoreTexts,
    ...explanationTexts,
    ...setupTexts,
    ...resultsTexts,
    ...landingTexts,
    ...welcomeTexts,
    ...cardTexts,
  },
});

export type BraskStringKey = StringKeyOf<typeof braskLocalization.getString>;
