import { useMemo, type ReactElement } from 'react';

import type { Domain } from '#platform/catalog';
import {
  getCarouselDataFromRelatedLabsConfig,
  getRelatedLabsEntry,
  useLabDomain,
  type FilterParam,
  type FilterSet,
  type WorkoutEventCallbacks,
} from '#programs/base';
import { filterParamsFor, loadDao } from '#programs/data';

import { CatalogCards } from './CatalogCards';

interface RelatedLabsCarouselProps {
  domains: readonly Domain[];
  /** The chosen filter. By default, all impact statements count. */
  selectedFilter?: FilterParam;
  impactStatements?: readonly string[];
  /** Filters to use instead of all of these. They have only one page. */
  customFilters?: FilterSet;
  /** The id of the content on whose page this is. It isn't offered. */
  ownContentId?: string;
  header?: ReactElement;
  embeddedPageName?: string;
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

/** Shows contents for some domains, or for custom filters. */
export function RelatedLabsCarousel(props: RelatedLabsCarouselProps) {
  const { domains, selectedFilter, impactStatements, customFilters, ownContentId } = props;
  const filters = customFilters ?? filterParamsFor(domains, selectedFilter, impactStatements);
  const entry = useLabDomain((lab) => getRelatedLabsEntry(lab, filters));
  const found = useLabDomain((lab) => getCarouselDataFromRelatedLabsConfig(lab, filters));
  const cardsData = useMemo(
    () => found?.filter(({ contentId }) => contentId !== ownContentId),
    [found, ownContentId],
  );

  return (
    <CatalogCards
      filterKey={JSON.stringify(filters)}
      entry={entry}
      cardsData={cardsData}
      loadPage={(fromStart) =>
        loadDao('RelatedLabsCarousel', 'relatedLabsDao', { filterParams: filters, fromStart })
      }
      hasOnePage={customFilters !== undefined}
      header={props.header}
      embeddedPageName={props.embeddedPageName ?? 'RelatedLabsWidget'}
      onCardPress={props.onCardPress}
      workoutEventCallbacks={props.workoutEventCallbacks}
    />
  );
}
