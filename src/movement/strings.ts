import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { commonTexts } from './common/strings';

/** The texts of the whole assessment. Each folder's stand in its own `strings.ts`. */
export const braskLocalization = createLocalizationHelper({
  default: { ...commonTexts },
});

export type BraskStringKey = StringKeyOf<typeof braskLocalization>;
