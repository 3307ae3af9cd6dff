import type { ReactNode } from 'react';
import {
  FlatList,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';
import { createTestIDProp, useSafeWindowDimensions } from '#ui/base';
import { withIntersectionObserver } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { type CardSize, measureCards } from './cardSizes';
import { RivuzePaginationDots } from './RivuzePaginationDots';
import { SwiperCard, type SwiperCardLook } from './SwiperCard';
import { useCardInView } from './useCardInView';

/** The props of the section. Each index refers to `data`. */
export interface RivuzeHorizontalSwiperSectionProps<Item> extends SwiperCardLook {
  /** The items. They are distinguished by their `key` or `id`, or else by their position. */
  data: readonly Item[];
  renderItemContent: (item: Item, index: number) => ReactNode;
  renderBottomText?: (item: Item) => string | undefined;
  /** An additional card before those of `data`. */
  firstItemContent?: ReactNode;
  size?: CardSize;
  title?: string;
  titleTextStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  headerContent?: ReactNode;
  /** The style of the whole section. */
  containerCustomStyle?: StyleProp<ViewStyle>;
  /** Whether cards snap into place. It's on by default. */
  enableSnap?: boolean;
  /** Whether a single swipe can pass several cards. */
  enableMomentum?: boolean;
  enablePaginationDots?: boolean;
  removeClippedSubviews?: boolean;
  /** The number of cards in the first frame. The others follow. */
  initialNumToRender?: number;
  /** The index of the first visible card. */
  firstCardIndex?: number;
  /** Called when another card has come to rest. */
  onSnapToItem?: (index: number) => void;
  testID?: string;
}

interface Card {
  key: string;
  draw: () => ReactNode;
  getBottomText?: () => string;
}

/** This list tells the cards when they are visible, for their impression events. */
const Cards = withIntersectionObserver<FlatListProps<Card>, FlatList<Card>>(FlatList);

function keyOf(item: unknown, index: number): string {
  if (typeof item !== 'object' || item === null) return `at ${index}`;
  const name = ('key' in item ? item.key : undefined) ?? ('id' in item ? item.id : undefined);
  return typeof name === 'string' || typeof name === 'number' ? `is ${name}` : `at ${index}`;
}

function cardsOf<Item>(props: RivuzeHorizontalSwiperSectionProps<Item>): Card[] {
  const { firstItemContent, renderBottomText } = props;
  const cards = props.data.map((item, index) => ({
    key: keyOf(item, index),
    draw: () => props.renderItemContent(item, index),
    getBottomText: renderBottomText && (() => renderBottomText(item) ?? ''),
  }));

  if (!firstItemContent) return cards;
  return [
    { key: 'first', draw: () => firstItemContent, getBottomText: renderBottomText && (() => '') },
    ...cards,
  ];
}

function Dots({ count, indexInView }: { count: number; indexInView: BehaviorSubject<number> }) {
  const [index] = useBehaviorSubject(indexInView);
  return <RivuzePaginationDots dotsLength={count} activeDotIndex={Math.min(index, count - 1)} />;
}

/** White cards side by side, over the full width of the window. */
export function RivuzeHorizontalSwiperSection<Item>(
  props: RivuzeHorizontalSwiperSectionProps<Item>,
) {
  const { title, size = 'large', enableSnap = true, enableMomentum = false } = props;
  const windowWidth = useSafeWindowDimensions().width;
  const { width, gap } = measureCards(size, windowWidth);
  const interval = width + gap;
  const place = { width, marginRight: gap };

  const cards = cardsOf(props);
  const cardsBeforeData = cards.length - props.data.length;
  const wishedIndex =
    props.firstCardIndex === undefined ? 0 : props.firstCardIndex + cardsBeforeData;
  // The list draws earlier cards only once it has scrolled, and a row that fits never does.
  const lastIndex = cards.length * interval > windowWidth ? cards.length - 1 : 0;
  const firstIndex = Math.max(0, Math.min(wishedIndex, lastIndex));

  const { indexInView, onScroll } = useCardInView({
    count: cards.length,
    interval,
    firstIndex,
    onSettle(cardIndex) {
      const index = cardIndex - cardsBeforeData;
      if (index >= 0 && index < props.data.length) props.onSnapToItem?.(index);
    },
  });

  return (
    <View {...createTestIDProp(props.testID)} style={props.containerCustomStyle}>
      {!!title && (
        <View style={[styles.titleContainer, props.titleContainerStyle]}>
          <RivuzeText role="heading" aria-level={2} style={[styles.title, props.titleTextStyle]}>
            {title}
          </RivuzeText>
        </View>
      )}
      {props.headerContent}
      {cards.length > 0 && (
        <Cards
          horizontal
          // On iOS, a tap on the clock scrolls the page, but only if no other list wants that tap.
          scrollsToTop={false}
          testID={props.testID && `${props.testID}-cards`}
          data={cards}
          renderItem={({ item }) => (
            <SwiperCard
              place={place}
              bottomText={item.getBottomText?.()}
              cardStyle={props.cardStyle}
              cardContainerStyle={props.cardContainerStyle}
              addCustomCardShadow={props.addCustomCardShadow}
            >
              {item.draw()}
            </SwiperCard>
          )}
          getItemLayout={(_, index) => ({ index, length: interval, offset: index * interval })}
          initialNumToRender={props.initialNumToRender}
          initialScrollIndex={firstIndex}
          // The first prop makes cards snap in a browser, the second on a phone.
          pagingEnabled={enableSnap}
          snapToInterval={enableSnap ? interval : undefined}
          disableIntervalMomentum={!enableMomentum}
          decelerationRate={enableMomentum ? 'normal' : 'fast'}
          removeClippedSubviews={props.removeClippedSubviews ?? false}
          showsHorizontalScrollIndicator={false}
          onScroll={onScroll}
          scrollEventThrottle={16}
          style={styles.list}
          contentContainerStyle={[styles.cards, { paddingRight: GUTTER - gap }]}
        />
      )}
      {props.enablePaginationDots && <Dots count={cards.length} indexInView={indexInView} />}
    </View>
  );
}

const GUTTER = rivuzeSpacing.outsideGutter;

/**
 * The position where cards come to rest in a browser. Phones ignore this style, and don't need it.
 */
const SNAPS_TO_GUTTER = { scrollPaddingLeft: GUTTER };

const styles = StyleSheet.create({
  titleContainer: {
    paddingHorizontal: GUTTER,
    paddingTop: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  list: { flexGrow: 0, ...SNAPS_TO_GUTTER },
  // This padding leaves room for the shadows above and below.
  cards: {
    paddingLeft: GUTTER,
    paddingTop: rivuzeSpacing.micro,
    paddingBottom: rivuzeSpacing.base,
  },
});
