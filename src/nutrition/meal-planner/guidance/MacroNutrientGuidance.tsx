import type { MacronutrientRatio } from '#nutrition/client';

interface MacroNutrientGuidanceProps {
  /** Both in percent. */
  actual: MacronutrientRatio;
  target: MacronutrientRatio;
  testID: string;
}

/** Not built yet: whether the menu is on track, or what it needs more of. */
export function MacroNutrientGuidance(_props: MacroNutrientGuidanceProps) {
  return null;
}
