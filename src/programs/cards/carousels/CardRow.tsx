import type { ReactElement } from 'react';
import { FlatList, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import {
  launchDetailsPage,
  type ContentCardData,
  type WorkoutEventCallbacks,
} from '#programs/base';
import { useLastingHandler, useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { ContentCard } from '../content-card/ContentCard';
import { useCardImpressions } from '../useCardImpressions';

const { tiny, small, base, medium, large, huge } = rivuzeSpacing;

const INITIAL_EXPERIMENTS_TO_RENDER = 2;
/** How many times its visible width a row draws: that part, and as much on each side. */
const SCREENS_TO_DRAW = 3;
const SPACE_BEFORE = medium - tiny;
const CARD_SPACE = { marginLeft: tiny, marginRight: small + tiny } as const;

/** Gives the card's width, which leaves room for the edge of the next card. */
export const useCarouselCardWidth = () =>
  Math.max(0, useSafeWindowDimensions().width - medium - base - huge);

export interface CardRowProps {
  cardsData: readonly ContentCardData[];
  embeddedPageName: string;
  hideBookmarks?: boolean;
  /** Called instead of opening the content's page. */
  carouselCardOnPressOverride?: (card: ContentCardData) => void;
  /** Called first, before the content's page or the override. */
  carouselCardOnPressAdditionalAction?: (card: ContentCardData) => void;
  /** Called right before the content's page opens. */
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
  /**
   * Called for each card that comes into view. `isFirstView` is true once for each content while
   * the row is shown.
   */
  logContentInView?: (card: ContentCardData, isFirstView: boolean, index: number) => void;
  onEndReached?: () => void;
  /** Content after the last card. */
  footer?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

const keyOf = ({ contentId }: ContentCardData) => contentId;
const cardOf = (card: ContentCardData) => card;

/** Shows cards side by side, from edge to edge of the window. */
export function CardRow(props: CardRowProps) {
  const { cardsData, embeddedPageName, hideBookmarks } = props;
  const width = useCarouselCardWidth();
  const impressions = useCardImpressions(cardOf, props.logContentInView);
  // This stays the same function, so that the cards aren't redrawn.
  const press = useLastingHandler((card: ContentCardData) => {
    props.carouselCardOnPressAdditionalAction?.(card);
    if (props.carouselCardOnPressOverride) return props.carouselCardOnPressOverride(card);
    props.onCardPress?.();
    launchDetailsPage(card, embeddedPageName, props.workoutEventCallbacks);
  });
  const interval = width + CARD_SPACE.marginLeft + CARD_SPACE.marginRight;

  return (
    <FlatList
      horizontal
      scrollsToTop={false}
      data={cardsData}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <ContentCard
          isCarousel
          cardData={item}
          width={width}
          style={styles.card}
          embeddedPageName={embeddedPageName}
          hideBookmark={hideBookmarks}
          onPress={press}
        />
      )}
      getItemLayout={(_, index) => ({
        index,
        length: interval,
        offset: SPACE_BEFORE + index * interval,
      })}
      initialNumToRender={INITIAL_EXPERIMENTS_TO_RENDER}
      windowSize={SCREENS_TO_DRAW}
      showsHorizontalScrollIndicator={false}
      {...impressions}
      onEndReached={props.onEndReached}
      ListFooterComponent={props.footer}
      ListFooterComponentStyle={styles.footer}
      style={styles.row}
      contentContainerStyle={[styles.cards, props.style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  cards: { paddingLeft: SPACE_BEFORE, paddingRight: large, paddingBottom: base },
  // A program's strip extends above the other cards, so that all pictures are in line.
  card: { ...CARD_SPACE, marginVertical: base, justifyContent: 'flex-end' },
  footer: { justifyContent: 'center' },
});
