import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { EatingStyle } from '#nutrition/base';
import {
  generateTestId,
  getCarouselCardFullModalWidth,
  getCarouselCardWidth,
  VerticalSpacer,
} from '#nutrition/parts';
import { ContentCardWrapper } from '#programs/cards';
import { isSmallScreen, PRESSED_OPACITY } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { EatingStyleCardData } from '../catalogue/eatingStyles';
import { CarouselCardImageContainer } from './CarouselCardImageContainer';
import { CarouselCardTitle } from './texts';

export const getDescriptionLineNumbers = () => (isSmallScreen() ? 4 : 3);

/** The height of a description. All cards of a carousel have room for the same number of lines. */
export const getDescriptionHeight = () =>
  getDescriptionLineNumbers() * rivuzeFontsV2.tiny.lineHeight;

interface TextContainerProps {
  title: string;
  description: string;
  testID: string;
}

const EatingStyleCarouselCardTextContainer = (props: TextContainerProps) => (
  <View testID={props.testID} style={styles.texts}>
    <CarouselCardTitle title={props.title} />
    <VerticalSpacer height={rivuzeSpacing.tiny} />
    <View style={{ minHeight: getDescriptionHeight() }}>
      <RivuzeText
        style={styles.description}
        numberOfLines={getDescriptionLineNumbers()}
        ellipsizeMode="tail"
      >
        {props.description}
      </RivuzeText>
    </View>
  </View>
);

interface EatingStyleCarouselCardProps extends EatingStyleCardData {
  onPress: (eatingStyle: EatingStyle) => void;
  /** Whether this is the person's own eating style. */
  activeEatingStyle?: boolean;
  /** Whether the card fills a sheet instead of a place in a carousel. */
  fullModalWidth?: boolean;
  styleOverride?: StyleProp<ViewStyle>;
}

export function EatingStyleCarouselCard({
  cardImageUrl,
  title,
  description,
  eatingStyle,
  testID,
  onPress,
  activeEatingStyle,
  fullModalWidth,
  styleOverride,
}: EatingStyleCarouselCardProps) {
  const width = fullModalWidth ? getCarouselCardFullModalWidth() : getCarouselCardWidth();

  return (
    <View style={styles.place}>
      <ContentCardWrapper isCarousel>
        <Pressable
          testID={testID}
          role="button"
          onPress={() => onPress(eatingStyle)}
          style={({ pressed }) => [
            styles.card,
            { width },
            styleOverride,
            pressed && { opacity: PRESSED_OPACITY },
          ]}
        >
          <CarouselCardImageContainer
            width={width}
            cardImageUrl={cardImageUrl}
            activeEatingStyle={activeEatingStyle}
            testID={generateTestId(testID, 'image')}
          />
          <EatingStyleCarouselCardTextContainer
            title={title}
            description={description}
            testID={generateTestId(testID, 'texts')}
          />
        </Pressable>
      </ContentCardWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: rivuzeSpacing.small },
  // This radius is that of the border around the person's own style.
  card: { borderRadius: rivuzeSpacing.tiny },
  texts: {
    paddingTop: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    paddingBottom: rivuzeSpacing.base,
  },
  description: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.coreDark },
});
