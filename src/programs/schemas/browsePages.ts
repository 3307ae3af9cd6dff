import * as v from 'valibot';

import { ContentType, Domain, FilterButtonSize, PageStatus } from '#platform/catalog';
import { ifReadable, type FieldsOf } from '#platform/utilities';
import type {
  BrowsePage as BrowsePageRecord,
  CatalogCard,
  CatalogCarousel,
  FilterAccordionItem,
  FilterButtonItem,
  FilterButtons as FilterButtonsRecord,
  FilterConfig as FilterConfigRecord,
  FilterNodeItem,
  FilterSection,
  FilterWidget as FilterWidgetRecord,
  SavedListPage as SavedListPageRecord,
} from '#programs/base';

import { Duration, Id, OptionalText, Text } from './content';
import { readableItemsOf } from './lenient';

const Flag = v.fallback(v.boolean(), false);

const Cards = readableItemsOf(
  'cards',
  v.object({
    contentId: Id,
    revisionId: v.string(),
    contentType: v.enum(ContentType),
    domainId: v.enum(Domain),
    title: v.string(),
    subTitle: v.fallback(v.array(v.string()), []),
    image: ifReadable(Id),
    brandLogo: ifReadable(Id),
    provider: OptionalText,
    duration: ifReadable(Duration),
    badge: ifReadable(v.enum(PageStatus)),
    associationId: ifReadable(Id),
  } satisfies FieldsOf<CatalogCard>),
);

const Carousel = v.object({
  header: OptionalText,
  title: Text,
  subtitle: OptionalText,
  cards: Cards,
} satisfies FieldsOf<CatalogCarousel>);

const FilterButtons = v.object({
  category: v.string(),
  buttons: v.array(
    v.object({
      id: v.string(),
      displayLabel: v.string(),
      selected: Flag,
      disabled: Flag,
      imageUrl: OptionalText,
    } satisfies FieldsOf<FilterButtonItem>),
  ),
  buttonSizeOverride: ifReadable(v.enum(FilterButtonSize)),
} satisfies FieldsOf<FilterButtonsRecord>);

const FilterNode = v.object({
  title: Text,
  accordions: ifReadable(
    v.array(
      v.object({
        title: v.string(),
        peekTextOverride: OptionalText,
        isExpanded: Flag,
        buttonList: FilterButtons,
      } satisfies FieldsOf<FilterAccordionItem>),
    ),
  ),
  buttonList: ifReadable(FilterButtons),
} satisfies FieldsOf<FilterNodeItem>);

const FilterConfig = v.object({
  domainId: v.enum(Domain),
  title: Text,
  filterNodes: v.array(FilterNode),
  totalResults: v.number(),
} satisfies FieldsOf<FilterConfigRecord>);

const FilterWidget = v.object({
  domainId: v.enum(Domain),
  filterSections: v.array(
    v.object({
      type: v.string(),
      values: v.array(v.object({ value: v.string(), selected: Flag })),
    } satisfies FieldsOf<FilterSection>),
  ),
  impactFilters: v.fallback(
    v.array(v.object({ type: v.string(), value: v.string(), text: v.string(), selected: Flag })),
    [],
  ),
  text: Text,
} satisfies FieldsOf<FilterWidgetRecord>);

/** A page of an unknown layout can't be read: there would be nothing on it. */
export const BrowsePage = v.object({
  browsePageItems: v.variant('layoutType', [
    v.object({ layoutType: v.literal('List'), cards: Cards }),
    v.object({ layoutType: v.literal('Carousel'), carousels: v.array(Carousel) }),
  ]),
  paginationToken: OptionalText,
  featureGates: ifReadable(v.record(v.string(), v.boolean())),
  filterConfig: ifReadable(FilterConfig),
  domainsFilterWidget: ifReadable(readableItemsOf('filter widgets', FilterWidget)),
} satisfies FieldsOf<BrowsePageRecord>);

export const SavedListPage = v.object({ cards: Cards } satisfies FieldsOf<SavedListPageRecord>);
