import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { CarouselCardImageContainer } from '#nutrition/eating-styles';
import { generateTestId, getCarouselCardWidth } from '#nutrition/parts';
import { ContentCardWrapper } from '#programs/cards';
import { PRESSED_OPACITY, PressableSurface } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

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
      <ContentCardWrapper isCarousel>
        <PressableSurface
          testID={testID}
          onPress={showRecipe}
          style={({ pressed }) => [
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
        </PressableSurface>
      </ContentCardWrapper>
    </View>
  );
}

export const UpNextCarouselCard = (props: UpNextCardProps & OverflowProps) =>
  props.cardType === 'EMPTY' ? (
    <EmptyStateCarouselCard {...props} />
  ) : (
    <MealCarouselCard {...props} />
  );

const styles = StyleSheet.create({ place: { marginBottom: rivuzeSpacing.small } });
