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

/** Stands for no choice among the chips. */
const ALL_FILTER: FilterParam = { type: 'meta', value: 'ALL' };
/** Selects all others, and is no filter itself. */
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

/** The domains with the selected filter, or with all impact statements when that's the one for all. */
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

/** What is selected in these sections, once that filter is toggled. */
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

/** The filters that a list has before anybody chooses some. */
export function getBaseFilterParams(domain: Domain, contentKey: BrowseContentKey): FilterSet {
  const isByDomain = contentKey === 'WORKOUTS' || contentKey === 'PROGRAMS';
  return isByDomain && domain !== Domain.FEATURED ? [domainFilter(domain)] : [];
}

interface Filters {
  filterConfig?: FilterConfig;
  /** Counts only where there is no `filterConfig`. */
  filterWidget?: FilterWidget;
}

/** All lists of buttons, in their order. */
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
