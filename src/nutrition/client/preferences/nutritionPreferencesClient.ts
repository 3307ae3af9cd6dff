import { Subject } from 'rxjs';
import * as v from 'valibot';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createCustomError } from '#platform/utilities';

import { createPersonStore } from '../createPersonStore';
import type { NutritionEatingPreferences, PreferenceType, PreferenceUpdate } from './records';
import { EatingPreferences } from './schema';

/** The person has never set it. */
export const PreferenceNotFound = createCustomError('PreferenceNotFound');
/** Nobody can tell whether it's set. */
export const GetPreferenceError = createCustomError('GetPreferenceError');

const recorder = createMetrics({
  serviceName: 'NutritionPreferenceModule',
  metrics: {
    getNutritionEatingPreferences: DECORATED_METRICS,
    setPreference: DECORATED_METRICS,
  },
});

const store = createPersonStore('nutritionPreferences', EatingPreferences);

/** Counts whether the phone's storage answered, when it had to be asked. */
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

/** Tells of each preference that was stored. */
export const eatingPreferenceChanges = new Subject<void>();

/** The schema keeps out whatever is no preference. */
async function setPreference(...updates: PreferenceUpdate[]): Promise<void> {
  const news = Object.fromEntries(updates.map(({ type, value }) => [type, value]));
  await store.change((present) => v.parse(EatingPreferences, { ...present, ...news }));
  eatingPreferenceChanges.next();
}

/**
 * How the current person eats. It's on this phone alone, and waits there for its owner. The getters
 * reject with `PreferenceNotFound` for what was never set.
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
  /** Of several, all or none. Keeps all others. Rejects when nothing was stored. */
  setPreference: recorder.decorateAsync('setPreference')(setPreference),
};

export const forgetPreferences = store.forget;
