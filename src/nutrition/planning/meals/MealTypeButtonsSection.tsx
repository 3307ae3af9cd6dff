/*
 * Lays out the buttons for the types of meals and marks the ones found in selectedMealTypes. The
 * device's width decides on the number of rows at each render, and a press goes on to the parent's
 * onSelect unchanged.
 */
import { StyleSheet, View } from 'react-native';

import type { MealType } from '#nutrition/base';
import { getDeviceWidth } from '#nutrition/parts';
import { rivuzeSpacing } from '#ui/tokens';

import { MealTypeButton } from './MealTypeButton';
import { mealTypes } from './mealTypes';

/**
 * The limit itself is wide enough: 432 gives one row, 431 gives two.
 */
const SMALL_SCREEN_WIDTH = 432;

const isSmallScreenForMealTypeButtonComponent = () => getDeviceWidth() < SMALL_SCREEN_WIDTH;

interface MealTypeButtonsSectionProps {
  selectedMealTypes: readonly MealType[];
  onSelect: (mealType: MealType) => void;
}

/** Buttons for the types of meals: all four in a row, or in two rows if that is too narrow. */
export function MealTypeButtonsSection(props: MealTypeButtonsSectionProps) {
  // The split keeps the order, with breakfast and lunch above dinner and snack. The first meal of
  // a row serves as its key.
  const rows = isSmallScreenForMealTypeButtonComponent()
    ? [mealTypes.slice(0, 2), mealTypes.slice(2)]
    : [mealTypes];

  return (
    <View style={styles.section}>
      {rows.map((row) => (
        <View key={row[0]?.mealType} style={styles.row}>
          {row.map((meal) => (
            <MealTypeButton
              key={meal.mealType}
              {...meal}
              isSelected={props.selectedMealTypes.includes(meal.mealType)}
              onSelect={props.onSelect}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  row: { flexDirection: 'row', gap: rivuzeSpacing.small },
});
