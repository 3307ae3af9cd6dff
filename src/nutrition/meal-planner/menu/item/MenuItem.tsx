import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { nutritionDomainMetricsRecorder } from '#nutrition/base';
import { type MealComponentView, mealPlannerClient } from '#nutrition/client';
import { getMealTypesAsString } from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';
import { PRESSED_OPACITY, PressableSurface } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { tellFailure } from '../tellFailure';
import { MenuItemFooter } from './MenuItemFooter';
import { MenuItemHeader } from './MenuItemHeader';
import { MenuItemImage } from './MenuItemImage';

interface MenuItemProps {
  meal: MealComponentView;
  /** The picture's address, or "". So is the next one. */
  cardImageUrl: string;
  logoUrl: string;
  windowWidth: number;
  isEaten: boolean;
  /** Whether the meal doesn't suit the person's diet. */
  isUnsuitable?: boolean;
  /** Called when the service has stored whether the meal was eaten. */
  onAdherenceTriggered: (mealComponentId: string, isEaten: boolean) => void;
  onPressOverflow: (meal: MealComponentView) => void;
  /** Whether the meal is only shown, without its actions. */
  isInEditMode?: boolean;
}

const METHOD = 'NutritionMealPlannerAdherenceClicked';

async function logMealAdherence(mealComponentId: string, isEaten: boolean): Promise<void> {
  const metrics = nutritionDomainMetricsRecorder;
  metrics.startLatencyTimer(METHOD, mealComponentId);
  try {
    await mealPlannerClient.logMealAdherence(mealComponentId, isEaten);
    metrics.stopTimerAndRecordForegroundOnlyLatency(METHOD, false, mealComponentId);
  } finally {
    metrics.clearLatencyStartEvent(METHOD, mealComponentId);
  }
}

/** A planned meal. It's redrawn only when one of its props changes. */
export const MenuItem = memo(function MenuItem({
  meal,
  cardImageUrl,
  logoUrl,
  windowWidth,
  isEaten,
  isUnsuitable = false,
  onAdherenceTriggered,
  onPressOverflow,
  isInEditMode = false,
}: MenuItemProps) {
  const [isSaving, setIsSaving] = useState(false);
  const { mealComponentId, mealType, consumable } = meal;
  const { id: contentId, displayName = '' } = consumable ?? {};

  async function toggleEaten() {
    const tick = logMealAdherence(mealComponentId, !isEaten).then(() =>
      onAdherenceTriggered(mealComponentId, !isEaten),
    );
    setIsSaving(true);
    await tellFailure(tick, 'meal_planner_adherence_failed');
    setIsSaving(false);
  }

  // A busy tick box lets presses through to the item, which would open the recipe.
  const showRecipe =
    contentId === undefined || isInEditMode || isSaving
      ? undefined
      : () =>
          navigate('MyLabsRecipeDetailPage', { contentId, contentVersion: consumable?.revisionId });

  return (
    <PressableSurface
      onPress={showRecipe}
      style={({ pressed }) => [styles.item, pressed && showRecipe && styles.pressed]}
    >
      <MenuItemImage
        height={IMAGE_HEIGHT}
        windowWidth={windowWidth}
        cardImageUrl={cardImageUrl}
        styleOverride={styles.image}
      />
      <View style={styles.body}>
        <MenuItemHeader
          mealType={mealType ? getMealTypesAsString(mealType) : ''}
          displayName={displayName}
          isAdherenceButtonPressed={isEaten}
          isAdherenceButtonLoading={isSaving}
          onPressAdherence={() => void toggleEaten()}
          isInEditMode={isInEditMode}
        />
        {isUnsuitable && !isEaten && (
          <RivuzeText style={styles.warning}>{getString('menu_item_unsuitable')}</RivuzeText>
        )}
        <MenuItemFooter
          logoUrl={logoUrl}
          displayName={displayName}
          totalTimeInMinutes={consumable?.totalTimeInMinutes}
          onPressOverflow={() => onPressOverflow(meal)}
          isInEditMode={isInEditMode}
        />
      </View>
    </PressableSurface>
  );
});

const IMAGE_HEIGHT = 72;

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { opacity: PRESSED_OPACITY },
  image: {
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
  // The options button stays away from the tick box, as far as the picture's height allows.
  body: { flex: 1, justifyContent: 'space-between', gap: rivuzeSpacing.tiny },
  warning: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.error },
});
