import { Pressable, StyleSheet, View } from 'react-native';

import type { MealComponentAttributes } from '#nutrition/client';
import { CarouselCardSubtitle, CarouselCardTitle } from '#nutrition/eating-styles';
import { getCarouselCardTextContainerHeight, NutritionImage } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { SurfaceButton } from '#ui/base';
import { IcoOverflow } from '#ui/icons';
import { disabledOpacity, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

export type OnPressOverflow = (meal: MealComponentAttributes) => void;

interface CarouselCardTextContainerProps extends MealComponentAttributes {
  title: string;
  subtitle: string;
  /** The address of the provider's logo. */
  iconImageUrl: string;
  testID: string;
  onPressOverflow: OnPressOverflow;
}

/** The lower part of a meal's card: its name and duration, and the button for its options. */
export function CarouselCardTextContainer(props: CarouselCardTextContainerProps) {
  const { mealComponentId, date, mealType, servingCount, chosenBy, consumable } = props;
  const meal = { mealComponentId, date, mealType, servingCount, chosenBy, consumable };

  return (
    <View
      testID={props.testID}
      style={[styles.texts, { height: getCarouselCardTextContainerHeight() }]}
    >
      <SurfaceButton>
        <CarouselCardTitle title={props.title} styleOverride={styles.title} />
      </SurfaceButton>
      <View style={styles.footer}>
        <NutritionImage
          width={rivuzeSpacing.medium}
          height={rivuzeSpacing.medium}
          cardImageUrl={props.iconImageUrl}
          styleOverride={styles.icon}
        />
        <CarouselCardSubtitle subtitle={props.subtitle} styleOverride={styles.subtitle} />
        <Pressable
          testID="overflow-indicator-carousel"
          role="button"
          aria-label={getString('menu_item_overflow_accessibility_label', { name: props.title })}
          onPress={() => props.onPressOverflow(meal)}
          hitSlop={rivuzeSpacing.medium}
          style={({ pressed }) => [styles.overflow, pressed && styles.pressed]}
        >
          <IcoOverflow
            width={rivuzeSpacing.medium}
            height={rivuzeSpacing.medium}
            color={rivuzeColorsV2.core800}
          />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: {
    justifyContent: 'space-between',
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
  },
  title: { marginBottom: rivuzeSpacing.small },
  footer: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: rivuzeSpacing.small },
  subtitle: { flexShrink: 1 },
  overflow: { zIndex: 1, marginLeft: 'auto' },
  pressed: { opacity: disabledOpacity },
});
