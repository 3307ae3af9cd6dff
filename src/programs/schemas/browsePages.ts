import * as v from 'valibot';

import { ContentType, Domain, FilterButtonSize, PageStatus } from '#platform/catalog';
import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';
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
import { readableRecordOf } from './readableRecordOf';

const Flag = v.fallback(v.boolean(), false);

const Card = v.pipe(
  v.object({
    contentId: Id,
    revisionId: Text,
    contentType: v.enum(ContentType),
    domainId: v.fallback(v.enum(Domain), Domain.FEATURED),
    title: Text,
    subTitle: v.fallback(readableItemsOf('subtitles', v.string()), []),
    image: ifReadable(Id),
    brandLogo: ifReadable(Id),
    provider: OptionalText,
    imageFooter: OptionalText,
    duration: ifReadable(Duration),
    badge: ifReadable(v.enum(PageStatus)),
    associationId: ifReadable(Id),
  } satisfies FieldsOf<CatalogCard> & v.ObjectEntries),
  v.transform(({ imageFooter, provider = imageFooter, ...card }): CatalogCard => ({
    ...card,
    provider,
  })),
);

/** Leaves out cards of an unknown kind, as there is no page for them. */
const Cards = v.pipe(
  readableItemsOf('cards', v.union([Card, v.object({ contentId: Id })])),
  v.transform((cards) => cards.filter((card) => 'contentType' in card)),
);

/** In a carousel, a card without a kind is a program. */
const CarouselCard = v.pipe(v.looseObject({ contentType: v.nullish(v.string(), 'PROGRAM') }), Card);

const Carousel = v.object({
  header: OptionalText,
  title: Text,
  subtitle: OptionalText,
  cards: readableItemsOf('cards', CarouselCard),
} satisfies FieldsOf<CatalogCarousel>);

const FilterButtons = v.object({
  category: v.string(),
  buttons: readableItemsOf(
    'filter buttons',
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
    readableItemsOf(
      'filter accordions',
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
  filterNodes: readableItemsOf('filter nodes', FilterNode),
  totalResults: v.number(),
} satisfies FieldsOf<FilterConfigRecord>);

const FilterWidget = v.object({
  domainId: v.enum(Domain),
  filterSections: readableItemsOf(
    'filter sections',
    v.object({
      type: v.string(),
      values: readableItemsOf('filter values', v.object({ value: v.string(), selected: Flag })),
    } satisfies FieldsOf<FilterSection>),
  ),
  impactFilters: v.fallback(
    readableItemsOf(
      'impact filters',
      v.object({ type: v.string(), value: v.string(), text: v.string(), selected: Flag }),
    ),
    [],
  ),
  text: Text,
} satisfies FieldsOf<FilterWidgetRecord>);

/** A page with an unknown layout can't be read, as it would be empty. */
export const BrowsePage = v.object({
  browsePageItems: v.variant('layoutType', [
    v.object({ layoutType: v.literal('List'), cards: Cards }),
    v.object({
      layoutType: v.literal('Carousel'),
      carousels: readableItemsOf('carousels', Carousel),
    }),
  ]),
  paginationToken: OptionalText,
  featureGates: ifReadable(readableRecordOf('feature gates', v.boolean())),
  filterConfig: ifReadable(FilterConfig),
  domainsFilterWidget: ifReadable(readableItemsOf('filter widgets', FilterWidget)),
} satisfies FieldsOf<BrowsePageRecord>);

export const SavedListPage = v.object({ cards: Cards } satisfies FieldsOf<SavedListPageRecord>);
