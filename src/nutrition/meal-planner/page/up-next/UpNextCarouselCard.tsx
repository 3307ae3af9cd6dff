import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { CarouselCardImageContainer } from '#nutrition/eating-styles';
import { generateTestId, getCarouselCardWidth } from '#nutrition/parts';
import { asSurface, PRESSED_OPACITY } from '#ui/base';
import { RivuzeShadow } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { CarouselCardTextContainer, type OnPressOverflow } from './CarouselCardTextContainer';
import { EmptyStateCarouselCard } from './EmptyStateCarouselCard';
import type { UpNextCardProps, UpNextMeal } from './UpNextCardProps';

interface OverflowProps {
  onPressOverflow: OnPressOverflow;
}

function MealCarouselCard(props: UpNextMeal & OverflowProps) {
  const { testID, contentId, contentVersion } = props;
  const width = getCarouselCardWidth();
  const showRecipe = contentId
    ? () => navigate('MyLabsRecipeDetailPage', { contentId, contentVersion })
    : undefined;

  return (
    <View style={styles.place}>
      <RivuzeShadow shadowStyle="shadow200" borderRadius={rivuzeSpacing.tiny}>
        <Pressable
          {...asSurface}
          testID={testID}
          onPress={showRecipe}
          style={({ pressed }) => [
            styles.card,
            { width },
            pressed && showRecipe && { opacity: PRESSED_OPACITY },
          ]}
        >
          <CarouselCardImageContainer
            width={width}
            cardImageUrl={props.cardImageUrl}
            mealType={props.mealType}
          />
          <CarouselCardTextContainer {...props} testID={generateTestId(testID, 'texts')} />
        </Pressable>
      </RivuzeShadow>
    </View>
  );
}

export const UpNextCarouselCard = (props: UpNextCardProps & OverflowProps) =>
  props.cardType === 'EMPTY' ? (
    <EmptyStateCarouselCard {...props} />
  ) : (
    <MealCarouselCard {...props} />
  );

const styles = StyleSheet.create({
  place: { marginBottom: rivuzeSpacing.small },
  card: {
    overflow: 'hidden',
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
