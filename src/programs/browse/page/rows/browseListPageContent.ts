import type { ScrollingPageListItem } from '#ui/pages';

import type { BrowsePageView } from '../browsePageView';
import { ContentCardCarousel } from './ContentCardCarousel';
import { ContentCardList } from './ContentCardList';
import { ErrorView, LoadingCards, NextPageError, NothingFits } from './placeholders';

interface BrowseListOptions {
  /** Whether the next page couldn't be loaded. */
  hasLostPage: boolean;
  /** The page that shows the cards, for analytics. */
  embeddedPageName: string;
  /** Starts over without the chosen filters. */
  onTryAgain: () => void;
  /** Tries to load the next page again. */
  onContinue: () => void;
}

const LOADING = { key: 'browse-loading', component: LoadingCards };

function buildCarousels(
  { layoutContent }: BrowsePageView,
  embeddedPageName: string,
): ScrollingPageListItem[] {
  const carousels = layoutContent?.carousels ?? [];
  return carousels.map((carouselData, carouselIndex) => ({
    key: String(carouselIndex),
    component: ContentCardCarousel,
    data: {
      carouselData,
      embeddedPageName,
      metricMetadata: { carouselIndex, totalCarousels: carousels.length },
    },
  }));
}

function buildCards(
  { layoutContent, isOutdated }: BrowsePageView,
  { embeddedPageName, onTryAgain }: BrowseListOptions,
): ScrollingPageListItem[] {
  const cards = layoutContent?.cardsData ?? [];
  if (cards.length === 0) {
    return [{ key: 'browse-empty', component: NothingFits, data: { onSeeAll: onTryAgain } }];
  }
  return cards.map((cardData, verticalPosition) => ({
    key: cardData.contentId,
    component: ContentCardList,
    data: {
      cardData,
      embeddedPageName,
      metricMetadata: {
        verticalContainerName: 'Browse Page List',
        totalVerticalPositions: cards.length - 1,
        verticalPosition,
      },
      isOutdated,
    },
  }));
}

/** Lists the rows for a kind of content. */
export function browseListPageContent(
  view: BrowsePageView,
  options: BrowseListOptions,
): ScrollingPageListItem[] {
  const { loadingState, layoutType } = view;
  if (!layoutType) {
    if (!loadingState || loadingState.loading) return [LOADING];
    const { onTryAgain } = options;
    return [{ key: 'browse-error-view', component: ErrorView, data: { onTryAgain } }];
  }

  const rows =
    layoutType === 'Carousel'
      ? buildCarousels(view, options.embeddedPageName)
      : buildCards(view, options);
  if (!options.hasLostPage) return rows;
  const data = { onTryAgain: options.onContinue };
  return [...rows, { key: 'browse-next-page-error', component: NextPageError, data }];
}
