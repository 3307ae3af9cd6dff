import { DateTime } from 'luxon';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { done, json, Refusal } from '../../serving/answers';
import { changesNothing } from '../../serving/changes';
import { requirePerson } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import { describeConsumable, describeMeals, findRecipe, MEAL_TYPES } from './describeMeals';
import { planMeals } from './planMeals';
import { Preferences } from './Preferences';
import { addMeal, doOnce, markMeal, mealsOf, removeMeals, type Consumable } from './store';

const HOST = 'meal-plan.simulated.test';

const Day = v.pipe(v.string(), v.isoDate());
const RequestId = v.pipe(v.string(), v.nonEmpty());

const SummaryQuery = v.object({ startDay: Day, endDay: Day });

const Text = v.optional(v.string());
const Amount = v.optional(v.number());

const NewConsumable = v.strictObject({
  id: v.string(),
  revisionId: Text,
  type: v.optional(v.literal('RECIPE')),
  displayName: Text,
  imageAssetId: Text,
  providerName: Text,
  providerIconAssetId: Text,
  totalTimeInMinutes: Amount,
  ingredients: v.optional(v.array(v.strictObject({ name: Text, quantity: Amount, unit: Text }))),
  tags: v.optional(v.array(v.string())),
});

const Addition = v.object({
  requestId: RequestId,
  day: Day,
  mealType: v.picklist(MEAL_TYPES),
  servingCount: v.pipe(v.number(), v.integer(), v.minValue(1)),
  consumable: NewConsumable,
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

function withOddMeal(plan: ReturnType<typeof describeMeals>): object {
  if (!sendsOddMeal.get()) return plan;
  return {
    mealPlanSummaries: plan.mealPlanSummaries.map((summary) => ({
      ...summary,
      mealComponentViews: [{ mealType: 'LUNCH' }, ...summary.mealComponentViews],
    })),
  };
}

export const simulatedMealPlan = {
  mealsOf,

  /** Describes a recipe of the catalog in the form that callers send when they plan it. */
  describe(recipeId: string): Consumable {
    const recipe = findRecipe(recipeId);
    if (!recipe) throw new Error(`The catalog has no recipe "${recipeId}".`);
    return describeConsumable(recipe);
  },

  /** Plans this week from today on, as another phone of the person does. */
  plan(personId: string, preferences: Preferences): void {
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

const Plan = {
  mealPlanSummaries: [
    {
      nutritionalMetadata: true,
      mealComponentViews: [
        {
          mealComponentId: true,
          canonicalDate: true,
          mealType: true,
          consumable: true,
          adherenceMetadata: { markedAsEaten: true },
        },
      ],
    },
  ],
} as const;

/** Plans each person's meals. */
export const mealPlan = {
  host: HOST,
  settings: { mealPlanHost: HOST },
  routes: {
    /** @invented */ 'GET /v1/mealPlan/summary': (request) => {
      const personId = personIdOf(request);
      const query = Object.fromEntries(new URL(request.url).searchParams);
      const asked = v.safeParse(SummaryQuery, query);
      if (!asked.success) throw new Refusal(400, v.summarize(asked.issues));
      const { startDay, endDay } = asked.output;
      return json(withOddMeal(describeMeals(personId, startDay, endDay)));
    },

    /** @invented */ 'POST /v1/mealPlan/components': async (request) => {
      const personId = personIdOf(request);
      const { requestId, ...meal } = await readBody(request, Addition);
      if (!findRecipe(meal.consumable.id))
        throw new Refusal(404, 'The catalog has no such recipe.');
      const answer = doOnce(request, { personId, requestId }, () => ({
        mealComponentId: addMeal({ ...meal, personId }).id,
      }));
      return json(answer);
    },

    /** @invented */ 'DELETE /v1/mealPlan/components': (request) => {
      const id = new URL(request.url).searchParams.get('mealComponentId');
      const found = mealsOf(personIdOf(request)).find((meal) => meal.id === id);
      if (found) removeMeals([found.id]);
      else changesNothing(request);
      return done();
    },

    /** @invented */ 'PUT /v1/mealPlan/adherence': async (request) => {
      const personId = personIdOf(request);
      const { mealComponentId, markedAsEaten } = await readBody(request, Adherence);
      if (!mealsOf(personId).some(({ id }) => id === mealComponentId)) {
        throw new Refusal(404, 'The plan has no such meal.');
      }
      markMeal(mealComponentId, markedAsEaten);
      return done();
    },

    /** @invented */ 'POST /v1/mealPlan/generate': async (request) => {
      const personId = personIdOf(request);
      const { requestId, ...asked } = await readBody(request, Planning);
      const answer = doOnce(request, { personId, requestId }, () => {
        planMeals(personId, asked);
        return withOddMeal(describeMeals(personId, asked.startDay, asked.endDay));
      });
      return json(answer);
    },
  },
  promises: {
    'GET /v1/mealPlan/summary': Plan,
    'POST /v1/mealPlan/components': {},
    'POST /v1/mealPlan/generate': Plan,
  },
} satisfies Service;
