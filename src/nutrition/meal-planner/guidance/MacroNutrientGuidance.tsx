import type { MacronutrientRatio } from '#nutrition/client';
import { generateTestId } from '#nutrition/parts';
import { getString } from '#nutrition/strings';

import { OffTrackGuidance, OnTrackGuidance } from './guidanceMessages';

/** How far a value may be from its target, in percentage points. */
const TOLERANCE = 5;

const MACRONUTRIENTS = [
  { share: 'carbRatio', name: getString('carbohydrates_legend_key') },
  { share: 'proteinRatio', name: getString('protein_legend_key') },
  { share: 'fatRatio', name: getString('fats_legend_key') },
] as const;

/**
 * The macronutrients to eat more of: those below their targets, or else those that can balance an
 * excess.
 */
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
  /** The present shares in percent, like the target's. */
  actual: MacronutrientRatio;
  target: MacronutrientRatio;
  testID: string;
}

/** Tells whether the menu is on track, or what it needs more of. */
export function MacroNutrientGuidance({ actual, target, testID }: MacroNutrientGuidanceProps) {
  // Nothing is planned, or the meals' contents are unknown.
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
