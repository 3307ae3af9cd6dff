import { StyleSheet, View } from 'react-native';

import {
  type NutritionEatingPreferences,
  nutritionPreferencesClient,
  useIsFoodsILikeEnabled,
} from '#nutrition/client';
import { getString } from '#nutrition/strings';
import { useAsyncLoader } from '#platform/loading';
import { ErrorMessage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EatingStylePreferenceButton } from './EatingStylePreferenceButton';
import { PreferenceButton } from './PreferenceButton';

const { getNutritionEatingPreferences } = nutritionPreferencesClient;
const UNKNOWN: NutritionEatingPreferences = {};

interface PreferencesSectionProps {
  /** The week was planned anew: shows the new plan. */
  reloadMealPlannerPage: () => Promise<void>;
}

/** Each preference with its value, and the way to change it. */
export function PreferencesSection({ reloadMealPlannerPage }: PreferencesSectionProps) {
  const asksForFavorites = useIsFoodsILikeEnabled();
  const preferences = useAsyncLoader(getNutritionEatingPreferences, UNKNOWN);

  function onChanged() {
    preferences.reloadWithoutSpinner();
    void reloadMealPlannerPage();
  }

  function drawRows() {
    if (preferences.status === 'loading') return null;
    if (preferences.error) {
      return (
        <ErrorMessage
          title={getString('nutrition_load_failed_title')}
          message={getString('nutrition_load_failed')}
          onTryAgain={preferences.reload}
        />
      );
    }
    const row = { preferences: preferences.value, onChanged, separator: true };
    return (
      <>
        <EatingStylePreferenceButton
          eatingStyle={preferences.value.EatingStyle}
          onChanged={onChanged}
        />
        <PreferenceButton {...row} preferenceKey="MealTypes" />
        <PreferenceButton {...row} preferenceKey="DietaryConsiderations" />
        <PreferenceButton {...row} preferenceKey="DislikedIngredients" />
        {asksForFavorites && <PreferenceButton {...row} preferenceKey="FavoriteIngredients" />}
        <PreferenceButton {...row} preferenceKey="PreferredCuisines" />
        <PreferenceButton {...row} preferenceKey="ShoppingDay" separator={false} />
      </>
    );
  }

  return (
    <View style={styles.section}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {getString('preferences_section_title')}
      </RivuzeText>
      {drawRows()}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: rivuzeSpacing.medium },
  title: {
    ...rivuzeFontsV2.h4,
    marginHorizontal: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.brand700,
  },
});
