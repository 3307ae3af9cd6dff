import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePageParams } from '#core/navigation';
import { nutritionTrackAnalytics } from '#nutrition/base';
import type { MealComponentAttributes, MealComponentView } from '#nutrition/client';
import { getDeviceWidth } from '#nutrition/parts';
import { IconDeleteBrand650, NutritionMenuEmpty168 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { PageMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { MenuItem } from '../menu/item/MenuItem';
import { getMealAttributes } from '../menu/MealActions';
import { MenuDay } from '../menu/MenuDay';
import { tellFailure } from '../menu/tellFailure';
import { getDayOfWeek } from '../menu/weekdays';
import { deleteMeal } from './week/deleteMeal';
import { getMenuSections } from './week/getMenuSections';
import { KnownPlan } from './week/KnownPlan';
import { NoPlanYet } from './week/NoPlanYet';
import { isEaten } from './week/planSummary';
import { useWeekPlan } from './week/useWeekPlan';

const ignore = () => {};

interface EditedMealProps {
  meal: MealComponentView;
  findPicture: (assetId?: string) => string;
  /** Deletes the meal. Resolves when that has succeeded or failed. */
  onDelete: () => Promise<unknown>;
}

function EditedMeal({ meal, findPicture, onDelete }: EditedMealProps) {
  const [isDeleting, setIsDeleting] = useState(false);
  const { displayName = '', imageAssetId, providerIconAssetId } = meal.consumable ?? {};

  async function deleteOnce() {
    setIsDeleting(true);
    await onDelete();
    setIsDeleting(false);
  }

  return (
    <View style={styles.row}>
      <View style={styles.meal}>
        <MenuItem
          isInEditMode
          meal={meal}
          cardImageUrl={findPicture(imageAssetId)}
          logoUrl={findPicture(providerIconAssetId)}
          windowWidth={getDeviceWidth()}
          isEaten={isEaten(meal)}
          onAdherenceTriggered={ignore}
          onPressOverflow={ignore}
        />
      </View>
      <RivuzeSmallImageButton
        imageSource={IconDeleteBrand650}
        accessibilityLabel={getString('edit_menu_delete_accessibility_label', {
          name: displayName,
        })}
        disabled={isDeleting}
        onPress={() => void deleteOnce()}
      />
    </View>
  );
}

/** The page on which meals of one week can be deleted, with one press each. */
function EditMenuPage() {
  const { startTime, mealComponents, ...params } = usePageParams<'EditMenuPage'>();
  const today = useMidnightRolloverLocalDateRefresh();
  const week = useWeekPlan(startTime, {
    // The meals may not have been loaded when the page was opened.
    meals: mealComponents.length > 0 ? mealComponents : undefined,
    imageSrcMap: params.imageSrcMap,
  });
  const { plan, removeMeal, tryAgain } = week;
  const { meals, imageSrcMap } = plan;
  const findPicture = (assetId = '') => imageSrcMap.get(assetId) ?? '';

  const deleteOne = (meal: MealComponentAttributes, wasEaten: boolean) =>
    tellFailure(
      deleteMeal({
        meal,
        wasEaten,
        pageId: 'EditMenuPage',
        onDeleted: () => void removeMeal(meal.mealComponentId),
      }),
      'meal_planner_delete_failed',
    );

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('edit_menu_title')}
      shouldRenderSyncSpinner={false}
    >
      {!meals ? (
        <NoPlanYet plan={plan} onTryAgain={tryAgain} />
      ) : (
        <KnownPlan week={week}>
          {meals.length === 0 && (
            <PageMessage
              picture={NutritionMenuEmpty168}
              title={getString('edit_menu_empty_title')}
              text={getString('edit_menu_empty')}
            />
          )}
          {getMenuSections(startTime, today, meals)
            .filter(({ data }) => data.length > 0)
            .map(({ date, data }) => (
              <MenuDay key={date.toISODate()} name={getDayOfWeek(date)}>
                {data.map((meal) => (
                  <EditedMeal
                    key={meal.mealComponentId}
                    {...{ meal, findPicture }}
                    onDelete={() => deleteOne(getMealAttributes(meal, date), isEaten(meal))}
                  />
                ))}
              </MenuDay>
            ))}
        </KnownPlan>
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default nutritionTrackAnalytics('EditMenuPage')(EditMenuPage);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: rivuzeSpacing.outsideGutter,
  },
  meal: { flex: 1 },
});
