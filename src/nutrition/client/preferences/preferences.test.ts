import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { EatingStyle, FoodToAvoid } from '#nutrition/base';
import { Authentication, removeOnlyCopies } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import {
  deleteNutritionData,
  generateHistoryClient,
  GetPreferenceError,
  getStoredPreferencesAsFilterParams,
  nutritionPreferencesClient,
  nutritionTipClient,
  PreferenceNotFound,
  retrieveStoredPreferencesAndAllergens,
  getFtueStatus,
} from '..';
import { forgetMemory, MAYA, startNutrition, THEO } from '../../nutrition.fixtures';

const { storage, steps } = simulatedPhone;
const { getNutritionEatingPreferences, setPreference } = nutritionPreferencesClient;

const beVegan = () => setPreference({ type: 'EatingStyle', value: EatingStyle.VEGAN });
const avoidNuts = () => setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE'] });

function breakStoredTexts() {
  for (const key of Object.keys(storage.entries())) {
    if (key.includes('nutrition')) storage.set(key, '{"personId"');
  }
}

beforeEach(startNutrition);

test('what was never set is not found, and an empty list is an answer', async () => {
  expect(await getNutritionEatingPreferences()).toEqual({});
  const eatingStyle = nutritionPreferencesClient.getEatingStyle();
  await expect(eatingStyle).rejects.toBeInstanceOf(PreferenceNotFound);
  await expect(eatingStyle).rejects.toThrow('No Preference found for EatingStyle');

  await setPreference({ type: 'MealTypes', value: [] });
  expect(await nutritionPreferencesClient.getMealTypes()).toEqual([]);
  await forgetMemory();
  expect(await nutritionPreferencesClient.getMealTypes()).toEqual([]);
  expect(await getFtueStatus()).toBe(false);
});

test('of preferences set at once none is lost, nor to a read that began before', async () => {
  const early = getNutritionEatingPreferences();
  await Promise.all([beVegan(), avoidNuts(), early]);

  const both = { EatingStyle: 'VEGAN', DietaryConsiderations: ['NUT_FREE'] };
  expect(await getNutritionEatingPreferences()).toEqual(both);
  await forgetMemory();
  expect(await getNutritionEatingPreferences()).toEqual(both);
});

test("another person has neither Maya's diet nor her closed tips, and she finds them again", async () => {
  await Promise.all([beVegan(), nutritionTipClient.storeTips('water')]);
  await Authentication.setCurrentPersonId(THEO);
  expect(await getNutritionEatingPreferences()).toEqual({});
  expect(await nutritionTipClient.hasTipBeenSeen('water')).toBe(false);

  await Authentication.setCurrentPersonId(MAYA);
  expect(await getFtueStatus()).toBe(true);
  expect(await nutritionTipClient.getAllSeenTips()).toEqual(['water']);
});

test('what Maya has pressed is not stored for the one who comes after her', async () => {
  const pressed = Promise.allSettled([beVegan(), avoidNuts()]);
  await Authentication.setCurrentPersonId(THEO);
  await pressed;
  expect(await getNutritionEatingPreferences()).toEqual({});
});

test('an allergy that can’t be read is never taken for none, until the person says it anew', async () => {
  await avoidNuts();
  await forgetMemory();
  breakStoredTexts();

  await expect(getStoredPreferencesAsFilterParams()).rejects.toBeInstanceOf(Error);
  await expect(nutritionPreferencesClient.getDietaryConsiderations()).rejects.toBeInstanceOf(
    GetPreferenceError,
  );
  await setPreference({ type: 'DietaryConsiderations', value: ['EGG_FREE'] });
  expect(await getNutritionEatingPreferences()).toEqual({ DietaryConsiderations: ['EGG_FREE'] });
});

test('what could not be written is not kept in memory, and nothing is written over what can’t be read', async () => {
  await avoidNuts();
  steps.refuse('KeyValueStore.setItem');
  await expect(beVegan()).rejects.toBeDefined();
  expect(await getNutritionEatingPreferences()).toEqual({ DietaryConsiderations: ['NUT_FREE'] });

  steps.recover('KeyValueStore.setItem');
  await forgetMemory();
  steps.refuse('KeyValueStore.getItem');
  await expect(beVegan()).rejects.toBeDefined();
  steps.recover('KeyValueStore.getItem');
  expect(await getNutritionEatingPreferences()).toEqual({ DietaryConsiderations: ['NUT_FREE'] });
});

test('filters name the eating style first, then what the person can’t eat', async () => {
  expect(await retrieveStoredPreferencesAndAllergens()).toEqual([[], []]);

  await beVegan();
  await setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE', 'DAIRY_FREE'] });
  const allergens = [
    { type: 'ALLERGENS', value: 'NUT_FREE' },
    { type: 'ALLERGENS', value: 'DAIRY_FREE' },
  ];
  expect(await retrieveStoredPreferencesAndAllergens()).toEqual([
    [{ type: 'EATING_STYLE', value: 'VEGAN' }, ...allergens],
    allergens,
  ]);
});

test('a deletion of all data leaves nothing, not even in memory', async () => {
  const now = DateTime.now();
  await setPreference({ type: 'DislikedIngredients', value: [FoodToAvoid.BRUSSELSPROUTS] });
  await nutritionTipClient.storeTips('water');
  await generateHistoryClient.setMostRecentGeneratedWeek({ startDate: now, endDate: now });
  expect(await nutritionTipClient.getTipSeenDate('water')).toEqual(expect.any(DateTime));

  const stored = removeOnlyCopies();
  deleteNutritionData();
  await stored;

  expect(await getNutritionEatingPreferences()).toEqual({});
  expect(await nutritionTipClient.getAllSeenTips()).toEqual([]);
  expect(await generateHistoryClient.getMostRecentGeneratedWeek()).toBeNull();
  expect(Object.keys(storage.entries()).join()).not.toMatch(/nutrition|History/);
});
