/*
 * Lists the current person's planned meals beside the number of writes the meal plan service has
 * had. Its button plans dinners straight at the simulated service, which stands for a change made
 * on another phone.
 */
import { simulatedCloud, simulatedMealPlan, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Lines, Section } from '../controls';

/**
 * An id that the catalog doesn't have is shown as it is.
 */
const titleOf = (id: string) =>
  simulatedProgramCatalog.contents.find(({ contentId }) => contentId === id)?.title ?? id;

/** What the meal plan service has for the current person, latest first. */
export function MealPlanSection() {
  const personId = simulatedPhone.authentication.currentPersonId();
  if (!personId) return null;

  // Days are compared as text, with b before a for a descending order. The sort works on a copy.
  const meals = simulatedMealPlan
    .mealsOf(personId)
    .toSorted((a, b) => b.day.localeCompare(a.day))
    .map(({ day, mealType, consumable, chosenBy, adherence }) => {
      const eaten = adherence?.markedAsEaten ? ', eaten' : '';
      return `${day} ${mealType.toLowerCase()}: ${titleOf(consumable.id)} (${chosenBy}${eaten})`;
    });

  return (
    <Section title="Meal plan" status={`written ${simulatedCloud.service('mealPlan').writes()}×`}>
      <Lines lines={meals} whenEmpty="No meals." />
      <Actions>
        <Action
          label="Plan dinners on another phone"
          onPress={() => simulatedMealPlan.plan(personId, { MealTypes: ['DINNER'] })}
        />
      </Actions>
    </Section>
  );
}
