import type { MacronutrientRatio } from '#nutrition/client';
import { generateTestId } from '#nutrition/parts';
import { getString } from '#nutrition/strings';

import { OffTrackGuidance, OnTrackGuidance } from './guidanceMessages';

/** In percentage points, to either side of a target. */
const TOLERANCE = 5;

const MACRONUTRIENTS = [
  { share: 'carbRatio', name: getString('carbohydrates_legend_key') },
  { share: 'proteinRatio', name: getString('protein_legend_key') },
  { share: 'fatRatio', name: getString('fats_legend_key') },
] as const;

/** What there should be more of: what falls short, or else what has to make up for an excess. */
function recommend(actual: MacronutrientRatio, target: MacronutrientRatio): string[] {
  const excesses = MACRONUTRIENTS.map(({ share, name }) => ({
    name,
    excess: actual[share] - target[share],
  }));
  const short = excesses.filter(({ excess }) => excess < -TOLERANCE);
  const onTarget = excesses.filter(({ excess }) => Math.abs(excess) <= TOLERANCE);
  const isExceeded = short.length + onTarget.length < excesses.length;

  if (short.length > 0) return short.map(({ name }) => name);
  return isExceeded ? onTarget.map(({ name }) => name) : [];
}

interface MacroNutrientGuidanceProps {
  /** Both in percent. */
  actual: MacronutrientRatio;
  target: MacronutrientRatio;
  testID: string;
}

/** Whether the menu is on track, or what it needs more of. */
export function MacroNutrientGuidance({ actual, target, testID }: MacroNutrientGuidanceProps) {
  // Nothing is planned, or nobody knows what's in it.
  if (actual.carbRatio + actual.proteinRatio + actual.fatRatio <= 0) return null;

  const recommendations = recommend(actual, target);
  return recommendations.length > 0 ? (
    <OffTrackGuidance
      addMoreRecommendations={recommendations}
      testID={generateTestId(testID, 'off-target')}
    />
  ) : (
    <OnTrackGuidance testID={generateTestId(testID, 'on-target')} />
  );
}
