import { memo } from 'react';

import type { MacronutrientRatio, MealComponentView } from '#nutrition/client';
import { getEatingStyleContent } from '#nutrition/eating-styles';
import {
  getEatingStyleCarouselTitle,
  PreferredEatingStyleContentCarousel,
} from '#nutrition/recipes';
import { getString } from '#nutrition/strings';
import { rivuzeColorsV2 } from '#ui/tokens';

import { getVeggiesAndFruits } from '../guidance/getVeggiesAndFruits';
import { MacroNutrientGuidance } from '../guidance/MacroNutrientGuidance';
import { TipCard } from '../guidance/TipCard';
import { colorfulPlateTip, cookAheadTip } from '../guidance/tips';
import { WeeklyFoodMetrics } from '../guidance/WeeklyFoodMetrics';
import { RecommendedRecipes } from './RecommendedRecipes';
import type { Diet } from './week/createWeekPlan';

interface WeekInFiguresProps {
  diet: Diet;
  meals: readonly MealComponentView[];
  ratio: MacronutrientRatio;
}

/** Shows how well the week's menu suits the eating style, with its fruit and vegetables. */
export function WeekInFigures({ diet, meals, ratio }: WeekInFiguresProps) {
  const target = getEatingStyleContent(diet.eatingStyle ?? 'CLASSIC').macroNutrientRatios;
  const { numFruits, numVeggies } = getVeggiesAndFruits(meals);

  return (
    <>
      <MacroNutrientGuidance actual={ratio} target={target} testID="guidance" />
      {meals.length > 0 && (
        <WeeklyFoodMetrics
          title={getString('weekly_food_metrics_title')}
          description={getString('weekly_food_metrics_description')}
          footnote={getString('weekly_food_metrics_footnote')}
          weeklyMetrics={[
            {
              title: getString('weekly_food_metrics_fruits'),
              amount: numFruits,
              color: rivuzeColorsV2.desert400,
            },
            {
              title: getString('weekly_food_metrics_vegetables'),
              amount: numVeggies,
              color: rivuzeColorsV2.brand500,
            },
          ]}
        />
      )}
    </>
  );
}

/** Further recipes for the person, between two tips. A tick in the menu doesn't redraw them. */
export const RecipesForDiet = memo(({ diet }: { diet: Diet }) => (
  <>
    <TipCard {...cookAheadTip} />
    <RecommendedRecipes />
    <PreferredEatingStyleContentCarousel
      title={getEatingStyleCarouselTitle(diet.eatingStyle)}
      filterParams={diet.filterParams}
      carouselLocation="MealPlannerPage"
      showBrowseRecipesLink
    />
    <TipCard {...colorfulPlateTip} />
  </>
));
