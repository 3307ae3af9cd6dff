/*
 * Sends the widgets of the hub, the home feed and the recipe pages through JSON and the
 * application's deserializer, and checks which classes come out. This shows that the handwritten
 * records match the application's schema. The recipe test also checks that the eating preferences
 * in the request's metadata choose the meals.
 */
import { expect, test } from 'vitest';

import { Nutrition, ZPXDeserializer } from '#presentation/schema';

import { simulatedRecommendations } from '../recommendations/simulatedRecommendations';
import { currentSlots } from './simulatedPresentation';

const person = { id: 'person-maya', name: 'Maya' };

/**
 * The preferences travel as JSON text within the metadata. The default `'{}'` means that the
 * person has said nothing.
 */
function recordsOf(pageId: string, slotName: string, eatingPrefs = '{}') {
  const slot = currentSlots().find((one) => one.pageId === pageId && one.slotName === slotName);
  const widgets = slot?.widgets({ person, customMetadata: { eatingPrefs } }) ?? [];
  // Turning the widget into text first leaves only what would survive sending.
  return widgets.map((widget) => ZPXDeserializer.deserializeJson(JSON.stringify(widget)));
}

/**
 * A class name joins the record's name and version: `PfpIngressCard` in version 2 is read as
 * `PfpIngressCardV2`.
 */
const namesOf = (...slot: Parameters<typeof recordsOf>) =>
  recordsOf(...slot).map(({ constructor }) => constructor.name);

test('the application can read what stands on the hub and in the feed', () => {
  expect(namesOf('FitnessHub', 'Sections')).toEqual([
    'FitnessPersonalizedCardV1',
    'WeeklyContentSectionV1',
    'HeroMetricCardsV1',
    'ActivityGraphSectionV1',
    'NutritionComponentV1',
    'PFPEditPlanV1',
  ]);
  expect(namesOf('FitnessHub', 'FitnessTips')).toEqual(['InsightsTipWidgetV3']);
  expect(namesOf('Homepage', 'FitnessPlanIntake')).toEqual(['PfpIngressCardV2']);
  expect(namesOf('Homepage', 'nutrition-whats-new')).toEqual(['FeedWhatsNewCardV3']);

  // The card needs an active plan. It has to be looked for before `start`, since starting a plan
  // changes the state that the slot reads.
  expect(namesOf('Homepage', 'FitnessPlanContent')).toEqual([]);
  simulatedRecommendations.start(person.id);
  expect(namesOf('Homepage', 'FitnessPlanContent')).toEqual(['PfpUpNextPinToTopCardV2']);
});

test('recipes follow what the person has said of their eating', () => {
  const read = (preferences: object) => {
    const asked = JSON.stringify(preferences);
    const [carousel] = recordsOf('Homepage', 'nutrition-feed', asked);
    const [recommended] = recordsOf('Nutrition', 'nutrition-recommended-recipes', asked);
    // Both checks narrow the types for the lines below, and fail with a clear message if a slot
    // gives no widget or one of another class.
    if (!(carousel instanceof Nutrition.NutritionFeedCarouselV2)) throw new Error('No carousel.');
    if (!(recommended instanceof Nutrition.NutritionFeedCarouselV1)) throw new Error('No recipes.');
    // The feed and the recipe page use different classes but must offer the same meals, so the
    // names are read from one of them only.
    expect(recommended.mealCards).toEqual(carousel.mealCards);
    return {
      names: carousel.mealCards?.map(({ displayName }) => displayName),
      leadsTo: carousel.staticCard?.navigateAction?.navigateToPage,
    };
  };
  const vegan = read({ EatingStyle: 'VEGAN', DietaryConsiderations: ['NUT_FREE'] });
  expect(vegan).toMatchObject({ leadsTo: 'NutritionRecipesBrowsePage' });
  expect(vegan.names).toHaveLength(8);
  // Almonds would break `NUT_FREE`; chicken and yogurt would break `VEGAN`.
  expect(vegan.names?.join()).not.toMatch(/Almonds|Chicken|Yogurt/i);
  // Without preferences there are no recipes, and the static card leads to the meal plan instead
  // of the recipes.
  expect(read({})).toEqual({ names: [], leadsTo: 'MealPlanPage' });
});
