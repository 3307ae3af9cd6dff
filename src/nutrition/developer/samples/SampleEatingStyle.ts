import { type EatingStyleContent, getEatingStyleContent } from '#nutrition/eating-styles';

/** An eating style with short texts, for the gallery and for tests. */
export const SampleEatingStyle: EatingStyleContent = {
  ...getEatingStyleContent('MEDITERRANEAN'),
  macroNutrientRatios: { carbRatio: 40, proteinRatio: 20, fatRatio: 40 },
  thingsToKnow: {
    potentialBenefits: ['It tastes good.', 'It fills you up.', 'It needs little meat.'],
    potentialPitfalls: ['Good oil costs more.'],
    keyFoods: ['Vegetables', 'Fish', 'Olive oil'],
    proTip: 'Cook once, and eat twice.',
  },
};
