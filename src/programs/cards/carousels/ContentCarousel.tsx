import { useMemo, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { ContentType, Domain } from '#platform/catalog';
import {
  getBadgingContext,
  labPlatformDynamicLogEvent,
  useLabDomain,
  type ContentCardData,
  type FilterSet,
  type LabDomainState,
} from '#programs/base';
import { filterParamsFor, loadDao, transformContentToBrowseCards } from '#programs/data';

import type { CardRowProps } from './CardRow';
import { CatalogCards } from './CatalogCards';
import { CarouselHeader } from './LabCarousel';

interface ContentCarouselProps extends Pick<
  CardRowProps,
  'carouselCardOnPressOverride' | 'carouselCardOnPressAdditionalAction'
> {
  contentDomains: readonly Domain[];
  contentTypes: readonly ContentType[];
  filterParams?: FilterSet;
  /** The name of the page that shows this, for analytics. */
  carouselLocation: string;
  /** The carousel's name in analytics. */
  carouselName: string;
  title?: string;
  /** Content instead of the title. Like that, it shows only if there are cards. */
  header?: ReactNode;
  hideCarouselCardBookmarks?: boolean;
  contentContainerStyleOverride?: StyleProp<ViewStyle>;
  noBottomMargin?: boolean;
  failsQuietly?: boolean;
}

const NO_FILTERS: FilterSet = [];

function useCards(filterKey: string): readonly ContentCardData[] | undefined {
  const select = (lab: LabDomainState) => {
    const page = lab.contentCarousels.get(filterKey)?.config;
    const images = lab.labImageIdsToSrc;
    return (
      page && transformContentToBrowseCards(page.browsePageItems, images, getBadgingContext(lab))
    );
  };
  const found = useLabDomain(select);

  return useMemo(() => {
    if (!found) return undefined;
    const cards = [...found.cardsData, ...found.carousels.flatMap(({ cardsData }) => cardsData)];
    return [...new Map(cards.map((card) => [card.contentId, card])).values()];
  }, [found]);
}

/** Shows the catalog's contents of these kinds. */
export function ContentCarousel(props: ContentCarouselProps) {
  const { contentDomains, contentTypes, carouselLocation, carouselName, title } = props;
  const filters = [
    ...filterParamsFor(contentDomains),
    ...contentTypes.map((value) => ({ type: 'CONTENT_TYPE', value })),
    ...(props.filterParams ?? NO_FILTERS),
  ];
  const filterKey = JSON.stringify(filters);
  const entry = useLabDomain((lab) => lab.contentCarousels.get(filterKey));
  const cardsData = useCards(filterKey);

  function logContentInView(card: ContentCardData, isFirstView: boolean, index: number) {
    void labPlatformDynamicLogEvent('IMPRESSION', {
      objectName: 'labs_content_card',
      objectType: 'CARD',
      pageId: carouselLocation,
      horizontalContainerName: carouselName,
      horizontalPosition: String(index),
      isFirstView: isFirstView ? '1' : '0',
      domainName: card.domainId,
      contentId: card.contentId,
      contentVersionId: card.revisionId,
      contentType: card.contentType,
    });
  }

  return (
    <CatalogCards
      filterKey={filterKey}
      entry={entry}
      cardsData={cardsData}
      loadPage={(fromStart) =>
        loadDao('ContentCarousel', 'contentCarouselsDao', { filterParams: filters, fromStart })
      }
      failsQuietly={props.failsQuietly}
      header={props.header ?? <CarouselHeader title={title} />}
      embeddedPageName={carouselLocation}
      hideBookmarks={props.hideCarouselCardBookmarks}
      logContentInView={logContentInView}
      carouselCardOnPressOverride={props.carouselCardOnPressOverride}
      carouselCardOnPressAdditionalAction={props.carouselCardOnPressAdditionalAction}
      carouselStyle={props.contentContainerStyleOverride}
      style={props.noBottomMargin && styles.noBottomMargin}
    />
  );
}

const styles = StyleSheet.create({ noBottomMargin: { paddingBottom: 0 } });
