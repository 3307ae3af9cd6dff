import { useLayoutEffect, useRef, useState, type ReactElement } from 'react';
import { FlatList, StyleSheet, type StyleProp, type ViewStyle, type ViewToken } from 'react-native';

import {
  launchDetailsPage,
  type ContentCardData,
  type WorkoutEventCallbacks,
} from '#programs/base';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { ContentCard } from '../content-card/ContentCard';

const { tiny, small, base, medium, large, huge } = rivuzeSpacing;

const INITIAL_EXPERIMENTS_TO_RENDER = 2;
/** That in view, and one on each side. */
const SCREENS_TO_DRAW = 3;
const SPACE_BEFORE = medium - tiny;
const CARD_SPACE = { marginLeft: tiny, marginRight: small + tiny } as const;

/** When a card counts as seen. */
const DEFAULT_IMPRESSION_CONFIG = { itemVisiblePercentThreshold: 90, minimumViewTime: 500 };

/** As wide as the window allows while the next card shows. */
export const useCarouselCardWidth = () =>
  Math.max(0, useSafeWindowDimensions().width - medium - base - huge);

export interface CardRowProps {
  cardsData: readonly ContentCardData[];
  embeddedPageName: string;
  hideBookmarks?: boolean;
  /** In place of the content's page. */
  carouselCardOnPressOverride?: (card: ContentCardData) => void;
  /** Before either of them. */
  carouselCardOnPressAdditionalAction?: (card: ContentCardData) => void;
  /** Right before the content's page opens. */
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
  /** `isFirstView` once for each content, as long as the row is shown. */
  logContentInView?: (card: ContentCardData, isFirstView: boolean, index: number) => void;
  onEndReached?: () => void;
  /** Behind the last card. */
  footer?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

type Seen = Pick<ViewToken<ContentCardData>, 'item' | 'index' | 'isViewable'>;

/** They stay the same, so that the cards needn't be drawn again, and do what the row is told now. */
function useLastingHandlers(props: CardRowProps) {
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });

  const [handlers] = useState(() => {
    const seen = new Set<string>();
    return {
      press(card: ContentCardData) {
        const row = newest.current;
        row.carouselCardOnPressAdditionalAction?.(card);
        if (row.carouselCardOnPressOverride) return row.carouselCardOnPressOverride(card);
        row.onCardPress?.();
        launchDetailsPage(card, row.embeddedPageName, row.workoutEventCallbacks);
      },
      see({ changed }: { changed: Seen[] }) {
        for (const { item, index, isViewable } of changed) {
          if (!isViewable || !item.contentId) continue;
          newest.current.logContentInView?.(item, !seen.has(item.contentId), index ?? 0);
          seen.add(item.contentId);
        }
      },
    };
  });
  return handlers;
}

const keyOf = ({ contentId }: ContentCardData) => contentId;

/** Cards side by side, from edge to edge of the window. */
export function CardRow(props: CardRowProps) {
  const { cardsData, embeddedPageName, hideBookmarks } = props;
  const width = useCarouselCardWidth();
  const { press, see } = useLastingHandlers(props);
  const interval = width + CARD_SPACE.marginLeft + CARD_SPACE.marginRight;

  return (
    <FlatList
      horizontal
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
      viewabilityConfig={DEFAULT_IMPRESSION_CONFIG}
      onViewableItemsChanged={see}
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
  // A program's strip stands out above the others, so that all pictures are in line.
  card: { ...CARD_SPACE, marginVertical: base, flexGrow: 1, justifyContent: 'flex-end' },
  footer: { justifyContent: 'center' },
});
