/*
 * Draws one type of meal as a tile with a picture and a name, which works as a checkbox. The tile
 * doesn't remember whether it's chosen: a press only reports its mealType, and the parent answers
 * with a new isSelected. The same callback therefore serves to choose a meal and to drop it.
 */
import { Pressable, StyleSheet } from 'react-native';

import type { MealType } from '#nutrition/base';
import { NutritionImage } from '#nutrition/parts';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface MealTypeButtonProps {
  mealType: MealType;
  name: string;
  imageUrl: string;
  isSelected: boolean;
  onSelect: (mealType: MealType) => void;
}

export const MealTypeButton = (props: MealTypeButtonProps) => (
  <Pressable
    testID={`add-to-meal-meal-type-button-${props.mealType}`}
    role="checkbox"
    aria-label={props.name}
    aria-checked={props.isSelected}
    onPress={() => props.onSelect(props.mealType)}
    style={({ pressed }) => [
      styles.tile,
      props.isSelected && styles.selected,
      pressed && styles.pressed,
    ]}
  >
    <NutritionImage width={40} height={24} cardImageUrl={props.imageUrl} />
    <RivuzeText style={styles.name}>{props.name}</RivuzeText>
  </Pressable>
);

/**
 * The flex of 1 shares a row's width equally among its tiles. Being selected changes colors but
 * not the border's width, so the content doesn't move.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.tiny,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  selected: { borderColor: rivuzeColorsV2.brand250, backgroundColor: rivuzeColorsV2.brand100 },
  pressed: { opacity: disabledOpacity },
  name: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.coreDark },
});
