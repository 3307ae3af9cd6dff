import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { captureTexts } from './capture/strings';
import { cardTexts } from './feed/strings';
import { commonTexts } from './common/strings';
import { domainTexts } from './pages/domain/strings';
import { welcomeTexts } from './pages/entry/strings';
import { resultsTexts } from './pages/results/strings';
import { setupTexts } from './pages/setup/strings';
import { scoreTexts } from './parts/scores/strings';
import { explanationTexts } from './parts/texts/strings';

/** The texts of the whole assessment. Each folder's stand in its own `strings.ts`. */
export const braskLocalization = createLocalizationHelper({
  default: {
    ...commonTexts,
    ...captureTexts,
    ...scoreTexts,
    ...explanationTexts,
    ...setupTexts,
    ...resultsTexts,
    ...domainTexts,
    ...welcomeTexts,
    ...cardTexts,
  },
});

export type BraskStringKey = StringKeyOf<typeof braskLocalization.getString>;
