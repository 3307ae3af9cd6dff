import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { useHasManagedMeals } from '#nutrition/client';
import { VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';
import { RivuzeCarouselTitle } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useMealPlanner } from '../MealPlannerContext';
import { AddAllToShoppingListButton } from './AddAllToShoppingListButton';
import { MenuList, type MenuSection } from './MenuList';

export type { MenuSection } from './MenuList';

interface MenuListContainerProps {
  /** All days of the week, in their order. */
  menuSectionList: readonly MenuSection[];
  /** The first and the last instant of the week. */
  startTime: DateTime;
  endTime: DateTime;
  filterParams: readonly FilterParam[];
  allergies: readonly FilterParam[];
  /** The first day that was ever planned for the person. */
  ftueDate?: DateTime;
  testID: string;
}

/** The person's first day, if their first menu began in the middle of this week. */
function findMidWeekStart({ startTime, endTime, ftueDate }: MenuListContainerProps) {
  const firstDay = ftueDate?.startOf('day');
  if (!ftueDate || !firstDay || startTime >= endTime) return undefined;
  return firstDay > startTime && ftueDate <= endTime ? firstDay : undefined;
}

/** Explains why the person's first week begins after Monday. */
function MidWeekStartNote() {
  const hasManagedMeals = useHasManagedMeals();
  return (
    <RivuzeText style={styles.note}>
      {getString(
        hasManagedMeals ? 'ftue_mid_week_start_message' : 'ftue_mid_week_start_message_manual',
      )}
    </RivuzeText>
  );
}

/** The week's meals day by day. Their actions are in `useMealPlanner`. */
export function MenuListContainer(props: MenuListContainerProps) {
  const { menuSectionList, testID } = props;
  const { onAddAllToGroceryList } = useMealPlanner();
  const mealCount = menuSectionList.reduce((count, { data }) => count + data.length, 0);
  const firstDay = findMidWeekStart(props);
  // Days before the first menu are left out, unless they have meals.
  const days = menuSectionList.filter(
    ({ date, data }) => !firstDay || date >= firstDay || data.length > 0,
  );

  return (
    <View testID={testID}>
      <RivuzeCarouselTitle
        title={getString('meal_planner_menu_title')}
        count={mealCount}
        titleStyle="label"
      />
      {onAddAllToGroceryList ? (
        <AddAllToShoppingListButton onAddAllToGroceryList={onAddAllToGroceryList} />
      ) : (
        <VerticalSpacer height={rivuzeSpacing.base} />
      )}
      {firstDay && <MidWeekStartNote />}
      <MenuList
        menuSectionList={days}
        filterParams={props.filterParams}
        allergies={props.allergies}
        testID={`${testID}-menu-list`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    ...rivuzeFontsV2.small,
    marginTop: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
