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
  /** Without it, the impact statements count. */
  selectedFilter?: FilterParam;
  impactStatements?: readonly string[];
  /** In place of all of these, and without further pages. */
  customFilters?: FilterSet;
  /** The content on whose page it stands isn't offered. */
  ownContentId?: string;
  header?: ReactElement;
  embeddedPageName?: string;
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

/** What the catalog has for some domains, or for filters of one's own. */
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
