import type { ScrollingPageListItem } from '#ui/pages';

import type { BrowsePageView } from '../browsePageView';
import { ContentCardCarousel } from './ContentCardCarousel';
import { ContentCardList } from './ContentCardList';
import { ErrorView, LoadingCards, NextPageError, NothingFits } from './placeholders';

interface BrowseListOptions {
  /** The page that shows the cards, for analytics. */
  embeddedPageName: string;
  /** Without the chosen filters. */
  onTryAgain: () => void;
  /** After a further page has failed. */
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

/** What the page's list shows of a kind of content. */
export function browseListPageContent(
  view: BrowsePageView,
  options: BrowseListOptions,
): ScrollingPageListItem[] {
  const { loadingState, layoutType, hasNextPage } = view;
  if (!layoutType) {
    if (!loadingState || loadingState.loading) return [LOADING];
    const { onTryAgain } = options;
    return [{ key: 'browse-error-view', component: ErrorView, data: { onTryAgain } }];
  }

  const rows =
    layoutType === 'Carousel'
      ? buildCarousels(view, options.embeddedPageName)
      : buildCards(view, options);
  const hasLostPage = hasNextPage && !loadingState?.loading && loadingState?.error !== undefined;
  if (!hasLostPage) return rows;
  const data = { onTryAgain: options.onContinue };
  return [...rows, { key: 'browse-next-page-error', component: NextPageError, data }];
}
