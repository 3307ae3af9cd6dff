import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import type { MealComponentAttributes } from '#nutrition/client';
import { CarouselBase, CarouselTitle } from '#nutrition/eating-styles';
import { useVisibilityState } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { MealActions } from '../../menu/MealActions';
import { getDayOfWeek } from '../../menu/weekdays';
import type { UpNextCardProps } from './UpNextCardProps';
import { UpNextCarouselCard } from './UpNextCarouselCard';

interface UpNextCarouselProps {
  carouselCardProps: readonly UpNextCardProps[];
  testID: string;
}

const keyOf = (card: UpNextCardProps) =>
  card.cardType === 'MEAL' ? card.mealComponentId : card.cardType;

/** A carousel of the next meals, each with its options. */
export function UpNextCarousel({ carouselCardProps, testID }: UpNextCarouselProps) {
  const today = useMidnightRolloverLocalDateRefresh();
  const menu = useVisibilityState(false);
  const [selectedMeal, setSelectedMeal] = useState<MealComponentAttributes>();
  const isSunday = getDayOfWeek(today) === getString('sunday');

  return (
    <View testID={testID}>
      <CarouselTitle
        title={getString(
          // On Sunday, tomorrow belongs to another week, which this plan doesn't include.
          isSunday
            ? 'meal_planner_up_next_carousel_title_today'
            : 'meal_planner_up_next_carousel_title_today_tomorrow',
        )}
        styleOverride={styles.title}
      />
      <CarouselBase
        carouselCardProps={carouselCardProps}
        keyExtractor={keyOf}
        renderItem={(card) => (
          <UpNextCarouselCard
            {...card}
            onPressOverflow={(meal) => {
              setSelectedMeal(meal);
              menu.show();
            }}
          />
        )}
      />
      <MealActions
        isVisible={menu.isVisible}
        meal={selectedMeal}
        onClose={menu.hide}
        testID="up-next-quick-action"
      />
    </View>
  );
}

const styles = StyleSheet.create({ title: { margin: rivuzeSpacing.medium } });
