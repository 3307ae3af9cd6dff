/*
 * Lays the items out in a horizontal list that snaps from one to the next, inside a single static
 * card. The card's feed metadata is read once and combined with an item's name and place as that
 * item is rendered. The result goes to the item's impression wrapper and to its press handler, so
 * both report the same description.
 */
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';

import type { AnalyticsMetadata } from '#home/contract';
import {
  createTestIDProp,
  PRESSED_OPACITY,
  PressableSurface,
  useSafeWindowDimensions,
} from '#ui/base';
import { withIntersectionObserver } from '#ui/layout';
import { calcCardSize } from '#ui/lists';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useAnalyticsMetadataForKey } from '../analytics/FeedMetadataContext';
import { RivuzeFeedStaticCard } from '../feed/RivuzeFeedStaticCard';
import { ImpressionAnalyticsCardWrapper } from '../impressions/impressionWrappers';
import { useOnPressWithAnalytics } from '../impressions/pressHooks';
import {
  describeItem,
  type ContentCardItem,
  type RivuzeFeedContentCardsProps,
} from './ContentCardItem';
import { ContentCaption, ContentPicture } from './contentParts';

/**
 * The space after an item. The snap interval and the list's right padding are both calculated from
 * it, so they have to change together.
 */
const GAP = rivuzeSpacing.small;
const GUTTER = rivuzeSpacing.outsideGutter;

// The kit's swiper would put each item on a card, and a card mustn't be inside a card.
const Items = withIntersectionObserver<FlatListProps<ContentCardItem>, FlatList<ContentCardItem>>(
  FlatList,
);

interface CarouselItemProps {
  item: ContentCardItem;
  width: number;
  analyticsMetadata: AnalyticsMetadata;
}

function CarouselItem({ item, width, analyticsMetadata }: CarouselItemProps) {
  // The item's handler is wrapped so that a press is also reported with this item's metadata. The
  // surface dims only if there is a handler to run.
  const { onPress } = useOnPressWithAnalytics({ analyticsMetadata, onPress: item.onPress });

  return (
    <ImpressionAnalyticsCardWrapper analyticsMetadata={analyticsMetadata}>
      <PressableSurface
        {...createTestIDProp(item.testID)}
        onPress={onPress}
        style={({ pressed }) => [styles.item, { width }, pressed && onPress && styles.pressed]}
      >
        <ContentPicture item={item} inset={rivuzeSpacing.small} style={styles.picture} />
        <View style={styles.caption}>
          <ContentCaption item={item} font={styles.title} />
        </View>
      </PressableSurface>
    </ImpressionAnalyticsCardWrapper>
  );
}

/** Items side by side in one card. Without any, it takes no room. */
export function RivuzeFeedContentCarousel(props: RivuzeFeedContentCardsProps) {
  const { carouselData, headerText, isMerchandised } = props;
  const ofCard = useAnalyticsMetadataForKey(props.cardKey);
  // Hooks have to run in the same order on every render, so this one and the metadata hook stay
  // above the early return for an empty list.
  const width = calcCardSize(useSafeWindowDimensions().width);
  if (carouselData.length === 0) return null;

  // Positions count from one: the second of three items reports position 2 of 3. The header text
  // serves as the container's name.
  const describe = (item: ContentCardItem, index: number) =>
    describeItem(item, ofCard, isMerchandised, {
      horizontalContainerName: headerText,
      horizontalPosition: index + 1,
      totalHorizontalPositions: carouselData.length,
    });

  return (
    <RivuzeFeedStaticCard {...props}>
      <Items
        horizontal
        scrollsToTop={false}
        data={carouselData}
        // A domain may offer the same content twice.
        keyExtractor={({ key }, index) => `${index} ${key}`}
        renderItem={({ item, index }) => (
          <CarouselItem item={item} width={width} analyticsMetadata={describe(item, index)} />
        )}
        initialNumToRender={3}
        // In a browser, the first property makes items snap. On a phone, the second one does.
        pagingEnabled
        snapToInterval={width + GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        style={SNAPS_TO_GUTTER}
        contentContainerStyle={styles.items}
      />
    </RivuzeFeedStaticCard>
  );
}

/** Only browsers know the scroll padding. */
const SNAPS_TO_GUTTER = { flexGrow: 0, scrollPaddingLeft: GUTTER };

/**
 * The last item brings its own right margin of GAP, so the list adds just GUTTER - GAP, and the
 * two together make a full gutter at the end.
 */
const styles = StyleSheet.create({
  items: { paddingLeft: GUTTER, paddingRight: GUTTER - GAP, paddingBottom: rivuzeSpacing.medium },
  item: { gap: rivuzeSpacing.base, marginRight: GAP },
  picture: { borderRadius: cornerRadius, overflow: 'hidden' },
  caption: { paddingRight: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  pressed: { opacity: PRESSED_OPACITY },
});
