import type { DateTime } from 'luxon';
import { useState } from 'react';
import { View } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { navigate } from '#core/navigation';
import { type MealComponentAttributes, type MealComponentView, suitsDiet } from '#nutrition/client';
import { getDeviceWidth, useVisibilityState } from '#nutrition/parts';
import type { FilterParam } from '#programs/base';
import { useLastingHandler } from '#ui/base';

import { useMealPlanner } from '../MealPlannerContext';
import { EmptyMenuItem } from './EmptyMenuItem';
import { MenuItem } from './item/MenuItem';
import { getMealAttributes, MealActions } from './MealActions';
import { MenuDay } from './MenuDay';
import { getDayOfWeek } from './weekdays';

/** One day of the shown week. */
export interface MenuSection {
  date: DateTime;
  /** The day's meals, which may be empty. */
  data: readonly MealComponentView[];
}

interface MenuListProps {
  menuSectionList: readonly MenuSection[];
  filterParams: readonly FilterParam[];
  allergies: readonly FilterParam[];
  testID: string;
}

const isMealCompIdInAdheredComponents = (
  adheredComponents: readonly MealComponentView[],
  mealComponentId: string,
): boolean => adheredComponents.some((meal) => meal.mealComponentId === mealComponentId);

/** The days of the menu with their meals, or with a link to plan one. */
export function MenuList({ menuSectionList, filterParams, allergies, testID }: MenuListProps) {
  const { adheredComponents, imageSrcMap, ...planner } = useMealPlanner();
  const today = useMidnightRolloverLocalDateRefresh().startOf('day');
  const menu = useVisibilityState(false);
  const [chosenMeal, setChosenMeal] = useState<MealComponentAttributes>();

  // The handlers stay the same between draws, so that a tick only redraws its own meal.
  const showTick = useLastingHandler(planner.onAdherenceTriggered);
  const showActions = useLastingHandler((meal: MealComponentView) => {
    const day = menuSectionList.find(({ data }) => data.includes(meal));
    if (!day) return;
    setChosenMeal(getMealAttributes(meal, day.date));
    menu.show();
  });
  const findPicture = (assetId = '') => imageSrcMap.get(assetId) ?? '';

  return (
    <View testID={testID}>
      {menuSectionList.map(({ date, data }) => {
        const isOver = date < today;
        const addMeal = () =>
          navigate('QuickAddPage', {
            preselectedDate: date,
            preferenceFilters: filterParams,
            allergies,
          });

        return (
          <MenuDay
            key={date.toISODate()}
            name={getDayOfWeek(date)}
            onAddMeal={isOver ? undefined : addMeal}
          >
            {data.length === 0 && <EmptyMenuItem {...{ date, filterParams, isOver }} />}
            {data.map((meal) => (
              <MenuItem
                key={meal.mealComponentId}
                meal={meal}
                isUnsuitable={!isOver && !suitsDiet(meal, filterParams)}
                cardImageUrl={findPicture(meal.consumable?.imageAssetId)}
                logoUrl={findPicture(meal.consumable?.providerIconAssetId)}
                windowWidth={getDeviceWidth()}
                isEaten={isMealCompIdInAdheredComponents(adheredComponents, meal.mealComponentId)}
                onAdherenceTriggered={showTick}
                onPressOverflow={showActions}
              />
            ))}
          </MenuDay>
        );
      })}
      <MealActions isVisible={menu.isVisible} meal={chosenMeal} onClose={menu.hide} />
    </View>
  );
}
