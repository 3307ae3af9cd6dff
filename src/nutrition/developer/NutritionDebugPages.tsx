import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionHubTabTapEvent,
} from '#nutrition/base';
import { type MealComponentView, mealPlannerClient, planThisWeek } from '#nutrition/client';
import { IconNutritionSky300 } from '#nutrition/pictures';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { tellFailure } from '../meal-planner/menu/tellFailure';
import { getMealComponents } from '../meal-planner/page/week/planSummary';
import { MealPlanDebugDisplay } from './MealPlanDebugDisplay';

const NO_MEALS: readonly MealComponentView[] = [];

async function loadThisWeek() {
  const today = DateTime.now();
  return getMealComponents(
    await mealPlannerClient.getMealPlanSummary(today.startOf('week'), today.endOf('week')),
  );
}

/** Logs the same event as the hub's row, but stays on this page. */
function logHubTab() {
  logNutritionAnalyticsEvent('nutrition_hub_tab_clicked', {}, {});
  logNutritionStandardizedEvent(nutritionHubTabTapEvent);
}

/** Lists the service's meals for this week. */
function ThisWeek() {
  const { value: meals, status, error, reload } = useAsyncLoader(loadThisWeek, NO_MEALS);

  const planAgain = () =>
    tellFailure(planThisWeek().then(reload), 'meal_planner_planning_failed_title');

  return (
    <>
      <RivuzeSectionHeaderEmphasized title="This week's menu" />
      {status === 'loading' && (
        <View style={styles.loading}>
          <RivuzeActivityIndicator />
        </View>
      )}
      {error && <RivuzeText>{String(error)}</RivuzeText>}
      {status === 'success' && meals.length === 0 && <RivuzeText>Nothing is planned.</RivuzeText>}
      <MealPlanDebugDisplay mealComponentViews={meals} onDeleted={reload} />
      <RivuzeButtonTextStandard title="Load again" onPress={reload} />
      <RivuzeButtonTextStandard title="Plan again" onPress={() => void planAgain()} />
    </>
  );
}

export default function NutritionDebugPages() {
  return (
    <RivuzeDeveloperPage title="Nutrition">
      <RivuzeButtonTextStandard
        testID="nutrition_hub_tab_clicked"
        title="Nutrition Hub Tab Clicked"
        onPress={logHubTab}
      />
      <ThisWeek />
      <IconNutritionSky300 />
      <RivuzeSectionHeaderEmphasized title="Pages" />
      <RivuzeButtonTextStandard title="Menu" onPress={() => navigate('MealPlanPage')} />
      <RivuzeButtonTextStandard title="Quick add" onPress={() => navigate('QuickAddPage')} />
      <RivuzeButtonTextStandard title="Find recipes" onPress={() => navigate('BrowseNodesPage')} />
      <RivuzeButtonTextStandard
        title="All recipes"
        onPress={() => navigate('NutritionRecipesBrowsePage')}
      />
    </RivuzeDeveloperPage>
  );
}

const LOADING_SIZE = 91;

const styles = StyleSheet.create({
  loading: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: LOADING_SIZE,
    height: LOADING_SIZE,
    borderRadius: LOADING_SIZE / 2,
    backgroundColor: rivuzeColorsV2.core100,
  },
});
