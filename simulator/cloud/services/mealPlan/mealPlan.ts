import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { MealPlanSummaryResponse, NutritionEatingPreferences } from '#nutrition/client';
import { simulatedState } from '#simulator/state';

import { done, json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { describeMeals, findRecipe, MEAL_TYPES } from './describeMeals';
import { planMeals } from './planMeals';
import { Preferences } from './Preferences';
import { addMeal, doOnce, markMeal, mealsOf, removeMeals } from './store';

const HOST = 'meal-plan.simulated.test';

const Day = v.pipe(v.string(), v.isoDate());
const RequestId = v.pipe(v.string(), v.nonEmpty());

const SummaryQuery = v.object({ startDay: Day, endDay: Day });

const Addition = v.object({
  requestId: RequestId,
  day: Day,
  mealType: v.picklist(MEAL_TYPES),
  servingCount: v.pipe(v.number(), v.integer(), v.minValue(1)),
  consumable: v.object({ id: v.string() }),
  chosenBy: v.optional(v.picklist(['PERSON', 'SERVICE']), 'PERSON'),
});

const Adherence = v.object({ mealComponentId: v.string(), markedAsEaten: v.boolean() });

const Planning = v.object({
  requestId: RequestId,
  startDay: Day,
  endDay: Day,
  today: Day,
  preferences: Preferences,
});

const sendsOddMeal = simulatedState('cloud.mealPlan.sendsOddMeal', () => false);

function withOddMeal(plan: MealPlanSummaryResponse): object {
  if (!sendsOddMeal.get()) return plan;
  return {
    mealPlanSummaries: plan.mealPlanSummaries?.map((summary) => ({
      ...summary,
      mealComponentViews: [{ mealType: 'LUNCH' }, ...(summary.mealComponentViews ?? [])],
    })),
  };
}

export const simulatedMealPlan = {
  mealsOf,

  /** This week from today on, as another phone of the person does it. */
  plan(personId: string, preferences: NutritionEatingPreferences): void {
    const today = DateTime.now();
    planMeals(personId, {
      startDay: today.toISODate(),
      endDay: today.endOf('week').toISODate(),
      today: today.toISODate(),
      preferences,
    });
  },

  /** From now on each plan begins with a meal that has no id. */
  sendOddMeal: () => sendsOddMeal.set(true),
};

const personIdOf = ({ headers }: Request) => requirePerson(headers.get('map')).id;

/** What each person is going to eat. `#nutrition/client` says what it's asked. */
export const mealPlan = {
  host: HOST,
  settings: { mealPlanHost: HOST },
  routes: {
    'GET /v1/mealPlan/summary': (request) => {
      const personId = personIdOf(request);
      const query = Object.fromEntries(new URL(request.url).searchParams);
      const asked = v.safeParse(SummaryQuery, query);
      if (!asked.success) throw new Refusal(400, v.summarize(asked.issues));
      const { startDay, endDay } = asked.output;
      return json(withOddMeal(describeMeals(personId, startDay, endDay)));
    },

    'POST /v1/mealPlan/components': async (request) => {
      const personId = personIdOf(request);
      const { requestId, consumable, ...meal } = await readBody(request, Addition);
      const contentId = consumable.id;
      if (!findRecipe(contentId)) throw new Refusal(404, 'The catalog has no such recipe.');
      const answer = doOnce(request, { personId, requestId }, () => ({
        mealComponentId: addMeal({ ...meal, personId, contentId }).id,
      }));
      return json(answer);
    },

    'DELETE /v1/mealPlan/components': (request) => {
      const id = new URL(request.url).searchParams.get('mealComponentId');
      const found = mealsOf(personIdOf(request)).find((meal) => meal.id === id);
      if (found) removeMeals([found.id]);
      else changesNothing(request);
      return done();
    },

    'PUT /v1/mealPlan/adherence': async (request) => {
      const personId = personIdOf(request);
      const { mealComponentId, markedAsEaten } = await readBody(request, Adherence);
      if (!mealsOf(personId).some(({ id }) => id === mealComponentId)) {
        throw new Refusal(404, 'The plan has no such meal.');
      }
      markMeal(mealComponentId, markedAsEaten);
      return done();
    },

    'POST /v1/mealPlan/generate': async (request) => {
      const personId = personIdOf(request);
      const { requestId, ...asked } = await readBody(request, Planning);
      const answer = doOnce(request, { personId, requestId }, () => {
        planMeals(personId, asked);
        return withOddMeal(describeMeals(personId, asked.startDay, asked.endDay));
      });
      return json(answer);
    },
  },
} satisfies Service;
