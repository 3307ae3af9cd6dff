import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

import { commonTexts } from './tables/common';
import { eatingStyleTexts } from './tables/eatingStyles';
import { firstRunTexts } from './tables/firstRun';
import { menuTexts } from './tables/menu';
import { preferenceTexts } from './tables/preferences';
import { recipeTexts } from './tables/recipes';

const nutritionLocalization = createLocalizationHelper({
  default: {
    ...commonTexts,
    ...firstRunTexts,
    ...preferenceTexts,
    ...eatingStyleTexts,
    ...menuTexts,
    ...recipeTexts,
  },
});

export type NutritionStringKey = StringKeyOf<typeof nutritionLocalization.getString>;

export const { getString } = nutritionLocalization;
