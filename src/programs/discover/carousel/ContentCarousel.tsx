/*
 * Shows a content carousel from the server as feed cards, converting its record into card items
 * and its header action into a link.
 */
import { useMemo } from 'react';

import { RivuzeFeedContentCards } from '#home/cards';
import { getWidgetIdFromPayload } from '#presentation/client';
import type { NavigationAction } from '#presentation/manifests';
import type { Discover } from '#presentation/schema';

import { asText, toPressHandler } from '../fromServer';
import { getCardsFromZPXWidget } from './getCardsFromZPXWidget';

const featuredContentCarouselTestID = 'featured-content-carousel';

interface ContentCarouselProps {
  record: Discover.ContentCarouselV3 | Discover.ContentCarouselV7;
  headerAction?: NavigationAction;
}

export default function ContentCarousel({ record, headerAction }: ContentCarouselProps) {
  const title = asText(record.title);
  // Cards are converted again only when the record or title changes, not at each render.
  const cards = useMemo(() => getCardsFromZPXWidget(record.cards, title), [record, title]);
  // An action without text gives no link, as there would be nothing to press.
  const link = headerAction?.text
    ? { text: headerAction.text, action: toPressHandler(headerAction) }
    : undefined;

  return (
    <RivuzeFeedContentCards
      testID={featuredContentCarouselTestID}
      cardKey={getWidgetIdFromPayload(record)}
      headerText={title}
      rightHeaderNavigationAction={link}
      carouselData={cards}
    />
  );
}
