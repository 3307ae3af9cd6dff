import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type NutritionEatingPreferences,
  nutritionPreferencesClient,
  type PreferenceType,
  useIsFoodsILikeEnabled,
} from '#nutrition/client';
import { getString } from '#nutrition/strings';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EatingStylePreferenceButton } from './EatingStylePreferenceButton';
import { PreferenceButton } from './PreferenceButton';

const { getNutritionEatingPreferences } = nutritionPreferencesClient;
const UNKNOWN: NutritionEatingPreferences = {};

interface PreferencesSectionProps {
  /** Shows the new plan, after the week was planned anew. */
  reloadMealPlannerPage: () => void;
  /** Whether the menu couldn't be planned anew yet. */
  isMenuOld?: boolean;
}

/** Lists the preferences with their values. Each can be changed. */
export function PreferencesSection({
  reloadMealPlannerPage,
  isMenuOld = false,
}: PreferencesSectionProps) {
  const asksForFavorites = useIsFoodsILikeEnabled();
  const preferences = useAsyncLoader(getNutritionEatingPreferences, UNKNOWN);
  const [lastChanged, setLastChanged] = useState<PreferenceType>();

  function onChanged(key: PreferenceType) {
    setLastChanged(key);
    preferences.reloadWithoutSpinner();
    reloadMealPlannerPage();
  }

  function drawRows() {
    if (preferences.status === 'loading') return null;
    if (preferences.error) {
      return (
        <RivuzeFullPageErrorMessage pageSizeType="Small" onPressTryAgain={preferences.reload} />
      );
    }
    const { value } = preferences;
    const rowOf = <Key extends PreferenceType>(preferenceKey: Key) => ({
      preferenceKey,
      preferences: value,
      note:
        isMenuOld && lastChanged === preferenceKey
          ? getString('change_preferences_menu_is_old')
          : undefined,
      onChanged: () => onChanged(preferenceKey),
      separator: true,
    });
    return (
      <>
        <EatingStylePreferenceButton {...rowOf('EatingStyle')} eatingStyle={value.EatingStyle} />
        <PreferenceButton {...rowOf('MealTypes')} />
        <PreferenceButton {...rowOf('DietaryConsiderations')} />
        <PreferenceButton {...rowOf('DislikedIngredients')} />
        {asksForFavorites && <PreferenceButton {...rowOf('FavoriteIngredients')} />}
        <PreferenceButton {...rowOf('PreferredCuisines')} />
        <PreferenceButton {...rowOf('ShoppingDay')} separator={false} />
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
