import { Domain } from '#platform/catalog';
import type {
  FilterButtons,
  FilterConfig,
  FilterNodeItem,
  FilterParam,
  FilterSection,
  FilterSet,
  FilterWidget,
} from '#programs/base';

/** The chip that stands for no choice. */
const ALL_FILTER: FilterParam = { type: 'meta', value: 'ALL' };
/** The id of the button that selects all others. It isn't a filter itself. */
export const SELECT_ALL_FILTER_BUTTON_ID = 'ALL';

export type BrowseContentKey =
  | 'PROGRAMS'
  | 'WORKOUTS'
  | 'RECIPES'
  | 'SLEEP_SINGLES'
  | 'MINDFULNESS_SINGLES';

const isSameFilter = (one: FilterParam, other: FilterParam) =>
  one.type === other.type && one.value === other.value;

export const isAllFilter = (filter: FilterParam): boolean => isSameFilter(filter, ALL_FILTER);

const domainFilter = (domain: Domain): FilterParam => ({ type: 'Domain', value: domain });

/**
 * Gives the domains with the selected filter, or with all impact statements if it's the one for
 * all.
 */
export function filterParamsFor(
  domains: readonly Domain[],
  selectedFilter: FilterParam = ALL_FILTER,
  impactStatements: readonly string[] = [],
): FilterSet {
  const others = isAllFilter(selectedFilter)
    ? impactStatements.map((value) => ({ type: 'Impact', value }))
    : [selectedFilter];
  return [...domains.map(domainFilter), ...others];
}

export const findToggleFilterIndex = (filters: FilterSet, filter: FilterParam): number =>
  filters.findIndex((one) => isSameFilter(one, filter));

/** Gives the selected filters of these sections after toggling one. */
export function convertFilterSectionToFilterParams(
  sections: readonly FilterSection[],
  toggled?: FilterParam,
): FilterSet {
  const selected = sections.flatMap(({ type, values }) =>
    values.flatMap((one) => (one.selected ? { type, value: one.value } : [])),
  );
  if (!toggled) return selected;
  const index = findToggleFilterIndex(selected, toggled);
  return index < 0 ? [...selected, toggled] : selected.filter((_, at) => at !== index);
}

/** Gives the filters of a list before anybody has chosen some. */
export function getBaseFilterParams(domain: Domain, contentKey: BrowseContentKey): FilterSet {
  const isByDomain = contentKey === 'WORKOUTS' || contentKey === 'PROGRAMS';
  return isByDomain && domain !== Domain.FEATURED ? [domainFilter(domain)] : [];
}

interface Filters {
  filterConfig?: FilterConfig;
  /** The older form of the filters. It's used only if there is no `filterConfig`. */
  filterWidget?: FilterWidget;
}

/** Lists all groups of buttons, in their order. */
export const getFilterButtonLists = (nodes: readonly FilterNodeItem[]): FilterButtons[] =>
  nodes.flatMap(({ accordions, buttonList }) =>
    accordions ? accordions.map((accordion) => accordion.buttonList) : (buttonList ?? []),
  );

/** How many filters are selected. */
export function countFilters({ filterConfig, filterWidget }: Filters): number {
  if (!filterConfig) {
    const values = filterWidget?.filterSections.flatMap((section) => section.values) ?? [];
    return values.filter(({ selected }) => selected).length;
  }
  return getFilterButtonLists(filterConfig.filterNodes)
    .flatMap(({ buttons }) => buttons)
    .filter(({ id, selected }) => selected && id !== SELECT_ALL_FILTER_BUTTON_ID).length;
}
