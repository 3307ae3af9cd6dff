import { useEffect } from 'react';
import { View } from 'react-native';

import { RivuzeFeedContentCards, type ContentCardItem } from '#home/cards';
import {
  logNutritionStandardizedEvent,
  nutritionDomainFeedCarouselCardTapEvent,
} from '#nutrition/base';
import type { MealCardData } from '#nutrition/client';
import { NutritionAspectRatioImage } from '#nutrition/eating-styles';
import { getDeviceWidth, VerticalSpacer } from '#nutrition/parts';
import { BookmarkBrowseCard } from '#programs/cards';
import { rivuzeSpacing } from '#ui/tokens';

import type { FeedCarouselData, StaticCardData } from '../widgets/cardData';
import { stopCarouselTimer } from '../widgets/latency';

const RATIO = { aspectRatioWidth: 134, aspectRatioHeight: 75 };
/** The picture's ratio on a card that stands alone. */
const WIDE_RATIO = { aspectRatioWidth: 125, aspectRatioHeight: 62 };

const getCardWidth = () => getDeviceWidth() - rivuzeSpacing.base - rivuzeSpacing.medium;

function toItem(card: MealCardData): ContentCardItem {
  const { key, contentId, contentVersion, nutritionMetadata } = card;
  const { totalTime, mealType = '', dietaryConsiderations = '' } = nutritionMetadata;
  return {
    key,
    testID: key,
    content: (
      <NutritionAspectRatioImage imageWidth={getCardWidth()} {...RATIO} imageUrl={card.imageUrl} />
    ),
    overlayText: card.providerName,
    title: card.displayName,
    footerFirstMetadata: totalTime ? `${totalTime} min` : '',
    footerSecondMetadata: mealType,
    footerThirdMetadata: dietaryConsiderations,
    footerRightIcon: (
      <BookmarkBrowseCard
        title={card.displayName}
        contentId={contentId}
        contentVersionId={contentVersion}
        contentType="RECIPE"
        pageId="Feed"
        testID={`'FeaturedFeedCardBookmarkBtn'-${contentId}`}
      />
    ),
    onPress() {
      logNutritionStandardizedEvent(nutritionDomainFeedCarouselCardTapEvent(contentId));
      card.onPress();
    },
  };
}

function toStaticItem(card: StaticCardData, isAlone: boolean): ContentCardItem {
  const ratio = isAlone ? WIDE_RATIO : RATIO;
  const width = isAlone ? getDeviceWidth() : getCardWidth();
  return {
    key: card.key,
    testID: card.key,
    content: (
      <View
        accessible
        aria-label={`Double tap to ${card.title}`}
        style={{ alignItems: 'flex-start' }}
      >
        <NutritionAspectRatioImage imageWidth={width} {...ratio} imageUrl={card.imageUrl} />
        {isAlone && <VerticalSpacer height={rivuzeSpacing.small} />}
      </View>
    ),
    title: card.footerText,
    onPress: card.onPress,
  };
}

type NutritionDomainFeedCarouselProps = FeedCarouselData & { cardKey: string };

/** A carousel of recipes, and a last card that leads on. Without recipes, that stands alone. */
export default function NutritionDomainFeedCarousel({
  title,
  mealCards,
  staticCard,
  testID,
  cardKey,
}: NutritionDomainFeedCarouselProps) {
  const isEmptyState = mealCards.length === 0;
  useEffect(stopCarouselTimer);

  return (
    <RivuzeFeedContentCards
      headerText={title}
      rightHeaderText={String(mealCards.length)}
      carouselData={[
        ...mealCards.map(toItem),
        ...(staticCard ? [toStaticItem(staticCard, isEmptyState)] : []),
      ]}
      testID={testID}
      cardKey={cardKey}
    />
  );
}
