import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { MealType } from '#nutrition/base';
import { simulatedPhone } from '#simulator/phone';

import { isDebugMenuEnabled, nutritionPreferencesClient, useHasManagedMeals } from '.';
import { startNutrition } from '../nutrition.fixtures';

const { build, experiments, steps } = simulatedPhone;

beforeEach(startNutrition);

test.each([
  { type: 'debug', treatment: 'C', isEnabled: true, isAsked: false },
  { type: 'beta', treatment: 'T1', isEnabled: true, isAsked: true },
  { type: 'beta', treatment: 'T2', isEnabled: false, isAsked: true },
  { type: 'store', treatment: 'T1', isEnabled: false, isAsked: false },
] as const)(
  'the debug menu of a $type build under $treatment: $isEnabled',
  async ({ type, treatment, isEnabled, isAsked }) => {
    build.setType(type);
    experiments.setTreatment('RIVUZE_QXNT_QS_376077', treatment);
    steps.clear();

    expect(await isDebugMenuEnabled()).toBe(isEnabled);
    expect(steps.list().some((step) => step.includes('QS_376077'))).toBe(isAsked);
  },
);

test.each([
  { mealTypes: undefined, hasMeals: false },
  { mealTypes: [], hasMeals: false },
  { mealTypes: [MealType.DINNER], hasMeals: true },
])(
  'with the meals $mealTypes there are meals to plan: $hasMeals',
  async ({ mealTypes, hasMeals }) => {
    if (mealTypes) {
      await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: mealTypes });
    }
    const { result } = renderHook(useHasManagedMeals);
    await waitFor(() => expect(result.current).toBe(hasMeals));
  },
);
