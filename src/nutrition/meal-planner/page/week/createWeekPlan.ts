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
  /** None before the end of the first run. */
  eatingStyle?: EatingStyle;
  /** What recipes must match: the style and the allergies. */
  filterParams: readonly FilterParam[];
  allergies: readonly FilterParam[];
}

/** One week as a page shows it. */
export interface WeekPlan {
  /** How the person eats. Absent until it was read. */
  diet?: Diet;
  /** The first day of the person's first menu. */
  ftueDate?: DateTime;
  /** Absent until the service has told them, in this run or the last one. */
  meals?: readonly MealComponentView[];
  /** In percent. */
  ratio: MacronutrientRatio;
  /** The addresses of the meals' pictures by their asset ids. */
  imageSrcMap: ReadonlyMap<string, string>;
  isPlanning: boolean;
  /** Why this week isn't planned, though it should be. */
  planningError?: Error;
  /** Why the last load brought nothing. What was known before is still there. */
  error?: Error;
}

const NOTHING_KNOWN: WeekPlan = { ratio: NO_RATIO, imageSrcMap: new Map(), isPlanning: false };

const logFailure = (what: string) => (reason: unknown) =>
  Log.error(NUTRITION_ERROR_LOG_TAG, `${what}: ${describeError(reason)}`);

/** So that the other week, or the next visit, begins with it. */
const lastDiet = createPersonMemory<Diet | undefined>(() => undefined);

async function askForDiet(): Promise<Diet> {
  const [{ EatingStyle: eatingStyle }, [filterParams, allergies]] = await Promise.all([
    nutritionPreferencesClient.getNutritionEatingPreferences(),
    retrieveStoredPreferencesAndAllergens(),
  ]);
  return { eatingStyle, filterParams, allergies };
}

const readDiet = () => lastDiet.load(askForDiet, (diet) => diet);

/** Without it the days before seem to lack their meals. */
async function findFtueDate(): Promise<DateTime | undefined> {
  const reading = generateHistoryClient.getFirstPlannedDay();
  return (await reading.catch(logFailure('The first planned day is unknown'))) ?? undefined;
}

/** The plan of the week that begins on this Monday, with what the person does to it. */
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

  /** With what the service has told or done last. */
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

  /** An answer that was asked for before the last change may not know of it. */
  async function askForPlan(): Promise<MealPlanSummaryResponse> {
    const changesBefore = changeCount;
    const plan = await mealPlannerClient.getMealPlanSummary(monday, monday.endOf('week'));
    return changeCount === changesBefore ? plan : askForPlan();
  }

  /** Rejects when something is missing, once it shows. Of several loads the newest counts. */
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
      // What was planned beside the first run isn't the menu that comes after it.
      tell(hadFirstRun && diet.eatingStyle ? { diet, meals: undefined } : { diet });
      const planningError = await planIfDue(() => tell({ isPlanning: true }));
      tell({ isPlanning: false, planningError });
      // Nobody waits for the next request to find the same out.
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

  /** After the service has made the change. Answers the meals as they are now. */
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
