// Content to browse: cards and carousels, search and filters, the sections of a detail page.

import { members } from '../model/declareMembers';
import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyRecord, anyValue, flag, listOf, nested, number, text } from '../model/fields';
import { analyticsDataTrait, navigateAction, traits } from './coreFields';

/**
 * Declares the Discover records from the inside out: enumerations and small structs first, then
 * cards, then the carousels, lists and search results that contain them. Fields that several
 * versions share are in plain objects, which the version classes spread into their tables next to
 * their own fields. The order of a table is the order in which the constructor sets the fields and
 * in which they are encoded, so the place of a spread matters. A `nested` call needs its classes
 * at load time, so a record has to follow the records that it names.
 */
const { enumeration, struct, widget } = familiesOf('Discover');

export const ContentType = enumeration('ContentType');
export const ContentTypeV1 = members(ContentType, 1, [
  'Workout',
  'Program',
  'Recipe',
  'InteractiveWorkout',
]);
/**
 * Spreading version 1 first keeps its four names at positions 0 to 3, and the new ones follow from
 * 4.
 */
export const ContentTypeV6 = members(ContentType, 6, [
  ...ContentTypeV1.stringValues,
  'SleepSingle',
  'MindfulnessSingle',
  'CheckInWorkout',
]);

export const ContentIdentifier = struct('ContentIdentifier');
/**
 * Either version of the content type may arrive, as `nested` uses the classes only for the type
 * and the member is decoded by its own name.
 */
export class ContentIdentifierV1 extends record(ContentIdentifier, 1, {
  contentId: text,
  contentVersionId: text,
  contentType: nested(ContentTypeV1, ContentTypeV6),
}) {}

export const Domain = enumeration('Domain');
export const DomainV1 = members(Domain, 1, [
  'Activity',
  'Sleep',
  'Nutrition',
  'Mindfulness',
  'Tone',
  'Featured',
]);

/** The units of a duration. Core has another list, which begins with seconds. */
export const DurationUnit = enumeration('DurationUnit');
/**
 * The positions are one lower than in Core's list: `Hour` is at 1 here and at 2 there. Compare
 * units from the two namespaces by their string values.
 */
export const DurationUnitV1 = members(DurationUnit, 1, [
  'Minute',
  'Hour',
  'Day',
  'Week',
  'Month',
  'Year',
]);

export const DiscoverDuration = struct('DiscoverDuration');
/**
 * It has the same three fields as Core's `DurationV8`, but its unit is a member of this
 * namespace's enumeration.
 */
export class DiscoverDurationV1 extends record(DiscoverDuration, 1, {
  value: number,
  unit: nested(DurationUnitV1),
  description: text,
}) {}

export const Badge = enumeration('Badge');
/**
 * The numbers are written out because they have a gap: `None` is 4, while its position in a list
 * would be 3.
 */
export const BadgeV1 = members(Badge, 1, { New: 0, InProgress: 1, Completed: 2, None: 4 });

// Records for filters and sorting.

export const FilterButtonSize = enumeration('FilterButtonSize');
export const FilterButtonSizeV2 = members(FilterButtonSize, 2, ['Small', 'Medium', 'Large']);

export const FilterButton = struct('FilterButton');
export class FilterButtonV2 extends record(FilterButton, 2, {
  id: text,
  displayLabel: text,
  selected: flag,
  disabled: flag,
  imageUrl: text,
}) {}

export const FilterButtonList = struct('FilterButtonList');
/**
 * `buttonSizeOverride` may be undefined, like any field here that isn't a map, so the reader needs
 * a size of its own to fall back on.
 */
export class FilterButtonListV2 extends record(FilterButtonList, 2, {
  category: text,
  buttons: listOf(nested(FilterButtonV2)),
  buttonSizeOverride: nested(FilterButtonSizeV2),
}) {}

export const FilterAccordion = struct('FilterAccordion');
export class FilterAccordionV2 extends record(FilterAccordion, 2, {
  title: text,
  peekTextOverride: text,
  isExpanded: flag,
  buttonList: nested(FilterButtonListV2),
}) {}

/** A section of the filter sheet: either accordions or one list of buttons. */
export const FilterNode = struct('FilterNode');
/**
 * Neither the type nor the decoder enforces this choice. Both fields are optional, so a reader has
 * to check which one is set and cope with both or none.
 */
export class FilterNodeV2 extends record(FilterNode, 2, {
  title: text,
  accordions: listOf(nested(FilterAccordionV2)),
  buttonList: nested(FilterButtonListV2),
}) {}

export const FilterConfig = widget('FilterConfig');
export class FilterConfigV2 extends record(FilterConfig, 2, {
  domainId: nested(DomainV1),
  title: text,
  filterNodes: listOf(nested(FilterNodeV2)),
  totalResults: number,
  ...traits,
}) {}

export const SortingSelector = widget('SortingSelector');
/**
 * `listOf` doesn't use its argument for decoding. `listOf(anyRecord)` and `listOf(text)` both hand
 * the array to `parseZPXList`, and only the static type differs.
 */
export class SortingSelectorV2 extends record(SortingSelector, 2, {
  title: text,
  sortingOptions: listOf(anyRecord),
  buttonText: text,
  ...traits,
}) {}

// Records for cards.

const contentIdentifier = nested(ContentIdentifierV1);
/** When the service produced the data. */
const updateTimeEpochSeconds = number;

/**
 * All versions of `ContentCard` spread this object, so a field added here changes each of them. A
 * field for later versions belongs in their own tables, like `updateTimeEpochSeconds`.
 */
const contentCard = {
  domainId: nested(DomainV1),
  contentIdentifier,
  title: text,
  subTitle: listOf(text),
  image: text,
  imageOverlayText: text,
  duration: nested(DiscoverDurationV1),
  badge: nested(BadgeV1),
  bookmarkMetadata: anyRecord,
  navigateAction,
};

export const ContentCard = widget('ContentCard');
export class ContentCardV1 extends record(ContentCard, 1, { ...contentCard, ...traits }) {}
export class ContentCardV3 extends record(ContentCard, 3, {
  ...contentCard,
  updateTimeEpochSeconds,
  ...traits,
}) {}
/**
 * Version 3 added the update time before the traits, and this one appends the analytics trait
 * after them, so the shared fields keep their relative order.
 */
export class ContentCardV4 extends record(ContentCard, 4, {
  ...contentCard,
  updateTimeEpochSeconds,
  ...traits,
  analyticsDataTrait,
}) {}

/**
 * In contrast to `contentCard`, there is no domain, overlay text, duration or badge. Code that
 * handles a mixed list of cards has to tell the families apart before it reads those.
 */
const brandedCard = {
  contentIdentifier,
  title: text,
  subTitle: listOf(text),
  brand: text,
  image: text,
  bookmarkMetadata: anyRecord,
  navigateAction,
};

export const BrandedContentCard = widget('BrandedContentCard');
export class BrandedContentCardV2 extends record(BrandedContentCard, 2, {
  ...brandedCard,
  ...traits,
}) {}
export class BrandedContentCardV3 extends record(BrandedContentCard, 3, {
  ...brandedCard,
  updateTimeEpochSeconds,
  ...traits,
}) {}

export const TrainerCard = widget('TrainerCard');
export class TrainerCardV2 extends record(TrainerCard, 2, {
  trainerName: text,
  carouselTitle: text,
  description: text,
  imageId: text,
  videoId: text,
  specialties: listOf(anyRecord),
  ...traits,
}) {}

// Records for collections of cards.

const cards = listOf(
  nested(ContentCardV1, ContentCardV3, ContentCardV4, BrandedContentCardV2, BrandedContentCardV3),
);

/**
 * Keys have to match the JSON exactly. A carousel has a single `subtitle`, whereas a card has a
 * list under `subTitle`.
 */
const carousel = { title: text, subtitle: text, priority: anyValue, cards };

export const ContentCarousel = widget('ContentCarousel');
export class ContentCarouselV1 extends record(ContentCarousel, 1, { ...carousel, ...traits }) {}
export class ContentCarouselV3 extends record(ContentCarousel, 3, {
  ...carousel,
  updateTimeEpochSeconds,
  ...traits,
}) {}
/**
 * The key differs from the `navigateAction` of a card, but the same Core actions are expected
 * under it.
 */
export class ContentCarouselV7 extends record(ContentCarousel, 7, {
  ...carousel,
  updateTimeEpochSeconds,
  rightHeaderNavigationAction: navigateAction,
  ...traits,
}) {}

/**
 * Both versions of the list below use this field, so the version of a list doesn't limit the
 * versions of its carousels: a `ContentCarouselListV1` may contain a `ContentCarouselV7`.
 */
const carousels = listOf(nested(ContentCarouselV1, ContentCarouselV3, ContentCarouselV7));

export const ContentCarouselList = widget('ContentCarouselList');
export class ContentCarouselListV1 extends record(ContentCarouselList, 1, {
  carousels,
  ...traits,
}) {}
export class ContentCarouselListV3 extends record(ContentCarouselList, 3, {
  carousels,
  updateTimeEpochSeconds,
  ...traits,
}) {}

export const SearchResults = widget('SearchResults');
/**
 * The number of results is text for display, in contrast to the numeric `totalResults` of
 * `FilterConfig`.
 */
export class SearchResultsV2 extends record(SearchResults, 2, {
  numSearchResultsString: text,
  cards,
  ...traits,
}) {}
export class SearchResultsV3 extends record(SearchResults, 3, {
  numSearchResultsString: text,
  cards,
  updateTimeEpochSeconds,
  ...traits,
}) {}

// Records for the sections of a detail page.

export const DetailPageContentTitle = widget('DetailPageContentTitle');
export class DetailPageContentTitleV5 extends record(DetailPageContentTitle, 5, {
  title: text,
  ...traits,
}) {}

export const DetailPageStyledMarkdown = widget('DetailPageStyledMarkdown');
export class DetailPageStyledMarkdownV5 extends record(DetailPageStyledMarkdown, 5, {
  markdownText: text,
  ...traits,
}) {}

export const DetailPageHeroImageWithButton = widget('DetailPageHeroImageWithButton');
/**
 * `pageStatus` reuses the badges of the cards, so a page without a status may have the member
 * `None` as well as no value at all.
 */
export class DetailPageHeroImageWithButtonV5 extends record(DetailPageHeroImageWithButton, 5, {
  pageStatus: nested(BadgeV1),
  heroImageUrl: text,
  heroButtonText: text,
  navigateAction,
  ...traits,
}) {}

export const DetailPageTagList = widget('DetailPageTagList');
export class DetailPageTagListV5 extends record(DetailPageTagList, 5, {
  contentIdentifier,
  tags: listOf(text),
  ...traits,
  analyticsDataTrait,
}) {}

export const DetailPageProviderAttribution = widget('DetailPageProviderAttribution');
export class DetailPageProviderAttributionV5 extends record(DetailPageProviderAttribution, 5, {
  contentIdentifier,
  providerName: text,
  logoAsset: text,
  ...traits,
  analyticsDataTrait,
}) {}

export const DetailPageShadedSectionHeader = widget('DetailPageShadedSectionHeader');
export class DetailPageShadedSectionHeaderV5 extends record(DetailPageShadedSectionHeader, 5, {
  belowFoldHeader: text,
  ...traits,
}) {}
