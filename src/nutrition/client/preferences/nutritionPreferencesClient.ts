import { Subject } from 'rxjs';
import * as v from 'valibot';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createCustomError } from '#platform/utilities';

import { createPersonStore } from '../createPersonStore';
import type { NutritionEatingPreferences, PreferenceType, PreferenceUpdate } from './records';
import { EatingPreferences } from './schema';

/** The person has never set this preference. */
export const PreferenceNotFound = createCustomError('PreferenceNotFound');
/** The preference can't be read, so it may be set or not. */
export const GetPreferenceError = createCustomError('GetPreferenceError');

const recorder = createMetrics({
  serviceName: 'NutritionPreferenceModule',
  metrics: {
    getNutritionEatingPreferences: DECORATED_METRICS,
    setPreference: DECORATED_METRICS,
  },
});

const store = createPersonStore('nutritionPreferences', EatingPreferences);

/** Reads a preference. The metric counts whether the phone's storage answered, if it was needed. */
async function readFor(type: PreferenceType): Promise<NutritionEatingPreferences | null> {
  const known = store.peek();
  if (known !== undefined) return known;

  const count = (value: 0 | 1) => recorder.recordCounter(`get${type}`, 'CustomSuccessRate', value);
  try {
    const stored = await store.read();
    count(1);
    return stored;
  } catch (error) {
    count(0);
    throw new GetPreferenceError(`Error for getting Preference for ${type}`, error);
  }
}

function createGetter<Type extends PreferenceType>(type: Type) {
  type Value = NonNullable<NutritionEatingPreferences[Type]>;
  return recorder.timedFunctionAsync(`get${type}`)(async (): Promise<Value> => {
    const value = (await readFor(type))?.[type];
    if (value) return value;
    throw new PreferenceNotFound(`No Preference found for ${type}`);
  });
}

async function getNutritionEatingPreferences(): Promise<NutritionEatingPreferences> {
  return (await store.read()) ?? {};
}

/** Emits each time that preferences were stored. */
export const eatingPreferenceChanges = new Subject<void>();

/** Stores preferences. Invalid ones are refused by the schema. */
async function setPreference(...updates: PreferenceUpdate[]): Promise<void> {
  const news = Object.fromEntries(updates.map(({ type, value }) => [type, value]));
  await store.change((present) => v.parse(EatingPreferences, { ...present, ...news }));
  eatingPreferenceChanges.next();
}

/**
 * The current person's eating preferences. They exist only on this phone, and wait there for their
 * owner. The getters reject with `PreferenceNotFound` for one that was never set.
 */
export const nutritionPreferencesClient = {
  getNutritionEatingPreferences: recorder.decorateAsync('getNutritionEatingPreferences')(
    getNutritionEatingPreferences,
  ),
  getEatingStyle: createGetter('EatingStyle'),
  getDietaryConsiderations: createGetter('DietaryConsiderations'),
  getPreferredCuisines: createGetter('PreferredCuisines'),
  getDislikedIngredients: createGetter('DislikedIngredients'),
  getFavoriteIngredients: createGetter('FavoriteIngredients'),
  getShoppingDay: createGetter('ShoppingDay'),
  getMealTypes: createGetter('MealTypes'),
  /**
   * Stores several preferences, either all or none, and keeps all others. Rejects when nothing was
   * stored.
   */
  setPreference: recorder.decorateAsync('setPreference')(setPreference),
};

export const forgetPreferences = store.forget;
