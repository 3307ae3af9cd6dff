import { View } from 'react-native';

import type { ContentCardData, ContentCarouselData } from '#programs/base';
import { CustomCarousel } from '#programs/cards';

import { logCardImpression } from './logCardImpression';

interface ContentCardCarouselProps {
  carouselData: ContentCarouselData;
  /** The name of the page that shows this, for analytics. */
  embeddedPageName: string;
  /** The carousel's place on the page, for analytics. */
  metricMetadata: { carouselIndex: number; totalCarousels: number };
}

/** One of the rows of cards on the "Featured" tab. */
export function ContentCardCarousel({
  carouselData,
  embeddedPageName,
  metricMetadata: { carouselIndex, totalCarousels },
}: ContentCardCarouselProps) {
  const { title, cardsData } = carouselData;

  const logContentInView = (card: ContentCardData, isFirstView: boolean, index: number) =>
    logCardImpression(card, {
      objectName: 'featured_browse_content_card',
      objectValue: 'Featured Browse Content Card In View',
      isFirstView,
      place: {
        horizontalContainerName: title,
        horizontalPosition: String(index),
        totalHorizontalPositions: String(cardsData.length),
        verticalContainerName: 'Featured',
        verticalPosition: String(carouselIndex),
        totalVerticalPositions: String(totalCarousels),
      },
    });

  return (
    <View testID="labBrowseList-featured-view">
      <CustomCarousel
        {...carouselData}
        embeddedPageName={embeddedPageName}
        logContentInView={logContentInView}
      />
    </View>
  );
}
