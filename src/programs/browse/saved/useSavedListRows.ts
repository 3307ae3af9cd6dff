import { useMemo } from 'react';

import {
  buildCarouselCardsDataFromCarouselCardAndContext,
  getBadgingContext,
  useLabDomain,
} from '#programs/base';
import { ConnectivityCheckActivityIndicator, NotUpdated } from '#programs/page-parts';
import type { ScrollingPageListItem } from '#ui/pages';

import { ContentCardList } from '../page/rows/ContentCardList';
import { LoadingCards } from '../page/rows/placeholders';
import { SavedListEmpty } from './SavedListEmpty';
import type { SavedListTab } from './savedListTabs';
import { log, useSavedCards } from './useSavedCards';

const LOADING = { key: 'saved-list-loading', component: LoadingCards };

/** Gives the selected tab's cards, or a placeholder. */
export function useSavedListRows({ tabTitle, contentTypes }: SavedListTab) {
  const { cards, status, reload, reloadWithoutSpinner } = useSavedCards();
  const images = useLabDomain((lab) => lab.labImageIdsToSrc);
  const badgingContext = useLabDomain(getBadgingContext);

  const rows = useMemo((): ScrollingPageListItem[] | undefined => {
    const shown = cards?.filter(({ contentType }) => contentTypes.includes(contentType));
    if (!shown) return undefined;
    log.debug(`Saved list contains ${shown.length} item(s)`);
    const cardsData = buildCarouselCardsDataFromCarouselCardAndContext(
      shown,
      images,
      badgingContext,
    );
    return cardsData.map((cardData, verticalPosition) => ({
      key: cardData.contentId,
      component: ContentCardList,
      data: {
        cardData,
        embeddedPageName: 'SavedListIndex',
        metricMetadata: {
          verticalContainerName: `Saved List ${tabTitle}`,
          totalVerticalPositions: cardsData.length - 1,
          verticalPosition,
        },
      },
    }));
  }, [cards, contentTypes, tabTitle, images, badgingContext]);

  const placeholder = useMemo((): ScrollingPageListItem => {
    if (rows) {
      return { key: 'saved-list-empty', component: SavedListEmpty, data: { title: tabTitle } };
    }
    if (status !== 'error') return LOADING;
    const data = { hasFailed: true, onTryAgain: reload };
    return { key: 'saved-list-error', component: ConnectivityCheckActivityIndicator, data };
  }, [status, rows, reload, tabTitle]);

  const shown = useMemo(() => {
    const content = rows?.length ? rows : [placeholder];
    if (!rows || status !== 'error') return content;
    const data = { onTryAgain: reloadWithoutSpinner };
    return [{ key: 'saved-list-not-updated', component: NotUpdated, data }, ...content];
  }, [rows, placeholder, status, reloadWithoutSpinner]);
  return {
    rows: shown,
    isLoading: status === 'loading',
    reload,
    reloadWithoutSpinner,
  };
}
