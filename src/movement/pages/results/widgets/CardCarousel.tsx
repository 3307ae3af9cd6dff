/*
 * Lays out a titled section whose cards can be swiped sideways without snapping to one. The caller
 * supplies the items and a function that draws one, while the header and the card's padding are
 * set here.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { BraskSectionHeader } from '../../../views/controls';

/**
 * The header shows count and the swiper shows data, so the two may differ: a caller can pass one
 * placeholder item with a count of 0, which leaves the number out.
 */
interface CardCarouselProps<Item> {
  title: string;
  /** A number beside the title. */
  count: number;
  data: readonly Item[];
  size: 'medium' | 'large';
  renderCard: (item: Item) => ReactNode;
  testID: string;
  /**
   * Comes after the card's own padding in the style list, so it can override it.
   */
  cardStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A section of the results with cards. One swipe may pass several of them. */
export const CardCarousel = <Item,>(props: CardCarouselProps<Item>) => (
  <View style={[styles.section, props.style]}>
    <RivuzeHorizontalSwiperSection
      testID={props.testID}
      data={props.data}
      size={props.size}
      enableSnap={false}
      enableMomentum
      cardStyle={[styles.card, props.cardStyle]}
      headerContent={
        <BraskSectionHeader
          testID={props.testID}
          title={props.title}
          titleSuffix={props.count > 0 ? String(props.count) : undefined}
        />
      }
      renderItemContent={props.renderCard}
    />
  </View>
);

const styles = StyleSheet.create({
  section: {
    paddingBottom: rivuzeSpacing.small,
    borderTopWidth: 1,
    borderColor: rivuzeColorsV2.core400,
  },
  card: { padding: rivuzeSpacing.insideGutter },
});
