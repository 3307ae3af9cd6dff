import type { DateTime } from 'luxon';
import { BehaviorSubject } from 'rxjs';

import { type EatingStyle, NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import {
  generateHistoryClient,
  type MacronutrientRatio,
  type MealComponentView,
  mealPlannerClient,
  MealPlannerClientNetworkError,
  type MealPlanSummaryResponse,
  nutritionPreferencesClient,
  openKeptWeek,
  retrieveStoredPreferencesAndAllergens,
} from '#nutrition/client';
import { createPersonMemory } from '#platform/authentication';
import { MediaMetadataClient } from '#platform/media-metadata';
import { describeError, Log, toError } from '#platform/utilities';
import type { FilterParam } from '#programs/base';

import { planIfDue } from './planIfDue';
import { getMacronutrientRatio, getMealComponents, NO_RATIO } from './planSummary';

export interface Diet {
  /** The eating style. Undefined before the end of the first run. */
  eatingStyle?: EatingStyle;
  /** The filters that recipes must match, for the style and the allergies. */
  filterParams: readonly FilterParam[];
  allergies: readonly FilterParam[];
}

/** The plan of one week as a page shows it. */
export interface WeekPlan {
  /** The person's diet. Undefined until it was read. */
  diet?: Diet;
  /** The first day of the person's first menu. */
  ftueDate?: DateTime;
  /** The week's meals. Undefined until the service has answered, in this run or the last one. */
  meals?: readonly MealComponentView[];
  /** The shares of the macronutrients in percent. */
  ratio: MacronutrientRatio;
  /** The addresses of the meals' pictures by their asset ids. */
  imageSrcMap: ReadonlyMap<string, string>;
  isPlanning: boolean;
  /** Why the week isn't planned, though it should be. */
  planningError?: Error;
  /** Why the last load failed. Earlier values stay. */
  error?: Error;
}

const NOTHING_KNOWN: WeekPlan = { ratio: NO_RATIO, imageSrcMap: new Map(), isPlanning: false };

const logFailure = (what: string) => (reason: unknown) =>
  Log.error(NUTRITION_ERROR_LOG_TAG, `${what}: ${describeError(reason)}`);

/** The last known diet, with which the other week or the next visit begins. */
const lastDiet = createPersonMemory<Diet | undefined>(() => undefined);

async function askForDiet(): Promise<Diet> {
  const [{ EatingStyle: eatingStyle }, [filterParams, allergies]] = await Promise.all([
    nutritionPreferencesClient.getNutritionEatingPreferences(),
    retrieveStoredPreferencesAndAllergens(),
  ]);
  return { eatingStyle, filterParams, allergies };
}

const readDiet = () => lastDiet.load(askForDiet, (diet) => diet);

/** The first day of the first menu. Without it, earlier days would seem to lack their meals. */
async function findFtueDate(): Promise<DateTime | undefined> {
  const reading = generateHistoryClient.getFirstPlannedDay();
  return (await reading.catch(logFailure('The first planned day is unknown'))) ?? undefined;
}

/** Creates the plan of the week that begins on this Monday, with its changes. */
export function createWeekPlan(monday: DateTime, known?: Partial<WeekPlan>) {
  const state = new BehaviorSubject<WeekPlan>({
    ...NOTHING_KNOWN,
    diet: lastDiet.get(),
    ...known,
  });
  const update = (news: Partial<WeekPlan>) => state.next({ ...state.value, ...news });
  const keptWeek = openKeptWeek(monday);
  let recalling: Promise<void> | undefined;
  let newestLoad: object | undefined;
  let changeCount = 0;

  async function recall() {
    const [week, ftueDate] = await Promise.all([keptWeek.recall(), findFtueDate()]);
    if (!week || state.value.meals) return;
    const { meals, ratio, pictures } = week;
    update({ meals, ratio, ftueDate, imageSrcMap: new Map(Object.entries(pictures)) });
  }

  /** Stores the week with the service's last answer or change. */
  function keepWeek() {
    const { meals, ratio, imageSrcMap } = state.value;
    if (!meals) return;
    void keptWeek.keep({ meals, ratio, pictures: Object.fromEntries(imageSrcMap) });
  }

  async function findPictures(meals: readonly MealComponentView[]) {
    const ids = meals
      .flatMap(({ consumable }) => [consumable?.imageAssetId, consumable?.providerIconAssetId])
      .filter((id) => id !== undefined);
    const found = await MediaMetadataClient.getImageSrcMapForAssetIds(ids);
    update({ imageSrcMap: new Map([...state.value.imageSrcMap, ...found]) });
    keepWeek();
  }

  /**
   * Loads the plan. If a change was made meanwhile, the answer may not include it, so the plan is
   * loaded again.
   */
  async function askForPlan(): Promise<MealPlanSummaryResponse> {
    const changesBefore = changeCount;
    const plan = await mealPlannerClient.getMealPlanSummary(monday, monday.endOf('week'));
    return changeCount === changesBefore ? plan : askForPlan();
  }

  /**
   * Loads the week. Rejects if something is missing, but shows the rest first. Of several loads,
   * the newest counts.
   */
  async function load(): Promise<void> {
    const thisLoad = {};
    newestLoad = thisLoad;
    const tell = (news: Partial<WeekPlan>) => {
      if (newestLoad === thisLoad) update(news);
    };

    try {
      await (recalling ??= recall());
      const diet = await readDiet();
      const hadFirstRun = state.value.diet && !state.value.diet.eatingStyle;
      // Meals that were planned before the first run has ended aren't the menu that follows it.
      tell(hadFirstRun && diet.eatingStyle ? { diet, meals: undefined } : { diet });
      const planningError = await planIfDue(() => tell({ isPlanning: true }));
      tell({ isPlanning: false, planningError });
      // If the network is missing, the next request would only find that out again.
      if (planningError instanceof MealPlannerClientNetworkError) throw planningError;

      const [plan, ftueDate] = await Promise.all([askForPlan(), findFtueDate()]);
      const meals = getMealComponents(plan);
      const ratio = getMacronutrientRatio(plan);
      tell({ meals, ratio, ftueDate: ftueDate ?? undefined, error: undefined });
      keepWeek();
      findPictures(meals).catch(logFailure("The menu's pictures are missing"));
      if (planningError) throw planningError;
    } catch (reason) {
      tell({ error: toError(reason) });
      throw reason;
    }
  }

  /** Shows a change that the service has made. Answers the present meals. */
  function changeMeals(
    change: (meals: readonly MealComponentView[]) => readonly MealComponentView[],
  ): readonly MealComponentView[] {
    changeCount += 1;
    const meals = change(state.value.meals ?? []);
    if (state.value.meals) update({ meals });
    keepWeek();
    return meals;
  }

  return {
    state,
    load,
    forgetFailure: () => update({ error: undefined, planningError: undefined }),
    removeMeal: (mealComponentId: string) =>
      changeMeals((meals) => meals.filter((meal) => meal.mealComponentId !== mealComponentId)),
    tickMeal: (mealComponentId: string, markedAsEaten: boolean) =>
      changeMeals((meals) =>
        meals.map((meal) =>
          meal.mealComponentId === mealComponentId
            ? { ...meal, adherenceMetadata: { markedAsEaten } }
            : meal,
        ),
      ),
  };
}
