import { useReducer } from 'react';

import { logNutritionStandardizedEvent } from '#nutrition/base';
import {
  type NutritionEatingPreferences,
  nutritionPreferencesClient,
  useIsFoodsILikeEnabled,
} from '#nutrition/client';
import {
  EatingStyleInfo,
  ExpertTestimonialSection,
  getEatingStyleContent,
} from '#nutrition/eating-styles';
import { getDiscoveryIngressFtueChooseEatingStyleTapEvent } from '#nutrition/parts';
import { useAsyncLoader } from '#platform/loading';

import { tellFailure } from '../menu/tellFailure';
import { PlanOnItsWay } from '../page/week/NoPlanYet';
import { EatingStyles } from './introduction/EatingStyles';
import { ExploreRecipesSection } from './introduction/ExploreRecipesSection';
import { FtueHero } from './introduction/FtueHero';
import { createFirstMenu } from './set-up/createFirstMenu';
import { advance, getKnownAnswers, getQuestions, INTRODUCTION } from './set-up/firstMenu';
import { FirstMenuConfirmation } from './set-up/FirstMenuConfirmation';
import { FirstMenuQuestions } from './set-up/FirstMenuQuestions';

const { getNutritionEatingPreferences } = nutritionPreferencesClient;
const NOTHING_KNOWN: NutritionEatingPreferences = {};

interface FirstRunProps {
  /**
   * Shows the planner instead of this page, after the person has an eating style and a first plan.
   */
  reloadMealPlannerPage: () => void;
}

/** The first run: explains menus, and offers two ways to the first one. */
export function FirstRun({ reloadMealPlannerPage }: FirstRunProps) {
  const [menu, dispatch] = useReducer(advance, INTRODUCTION);
  const asksForFavorites = useIsFoodsILikeEnabled();
  // These preferences may come from a first run that was interrupted.
  const { value: stored } = useAsyncLoader(getNutritionEatingPreferences, NOTHING_KNOWN);

  const questions = getQuestions(asksForFavorites);
  const known = getKnownAnswers(questions, stored);
  const askQuestions = () => dispatch({ type: 'questionsWanted', questions, known });

  function chooseStyle() {
    logNutritionStandardizedEvent(
      getDiscoveryIngressFtueChooseEatingStyleTapEvent('MealPlannerPage'),
    );
    dispatch({ type: 'next' });
  }

  async function createMenu() {
    const isStored = await tellFailure(createFirstMenu(menu), 'change_preferences_failed');
    if (isStored) reloadMealPlannerPage();
    else dispatch({ type: 'failed' });
  }

  return (
    <>
      {menu.phase === 'planning' ? (
        <PlanOnItsWay isPlanning />
      ) : (
        <>
          <FtueHero onCreateMenuPress={askQuestions} />
          <EatingStyles
            onPress={(eatingStyle) => dispatch({ type: 'styleOpened', eatingStyle, known })}
          />
          <ExploreRecipesSection onCreateMenuPress={askQuestions} />
          <ExpertTestimonialSection />
        </>
      )}
      <FirstMenuQuestions menu={menu} dispatch={dispatch} />
      <EatingStyleInfo
        {...getEatingStyleContent(menu.eatingStyle)}
        visible={menu.phase === 'style'}
        onInfoModalClosed={() => dispatch({ type: 'left' })}
        onEatingStyleSelected={chooseStyle}
        isLoading={false}
      />
      <FirstMenuConfirmation
        menu={menu}
        onClose={() => dispatch({ type: 'left' })}
        onBack={() => dispatch({ type: 'back' })}
        onConfirm={() => dispatch({ type: 'confirmed' })}
        createMenu={() => void createMenu()}
      />
    </>
  );
}
