// Content cards that contain the data of their own detail page. Nothing draws them yet.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyRecord, anyValue, listOf, nested, text } from '../model/fields';
import { navigateAction, traits } from './coreFields';
import { BadgeV1, ContentIdentifierV1, DomainV1 } from './discover';

const { struct, widget } = familiesOf('OrvelLR');

export const ContentProvider = struct('ContentProvider');
export class ContentProviderV1 extends record(ContentProvider, 1, {
  providerName: text,
  title: text,
  logoAsset: text,
}) {}

/**
 * Used by the hero data and by two of the cards. It has to follow the class that it reads.
 */
const provider = nested(ContentProviderV1);

export const HeroData = struct('HeroData');
/**
 * The preview's key is `heroPreview` here but `previewVideo` on the cards, so the fields of one
 * can't be spread into the other.
 */
export class HeroDataV1 extends record(HeroData, 1, {
  tags: listOf(text),
  provider,
  heroImage: text,
  heroPreview: text,
}) {}

export const InteractionData = struct('InteractionData');
export class InteractionDataV1 extends record(InteractionData, 1, {
  targetOfInteractionData: anyValue,
  heroData: nested(HeroDataV1),
}) {}

/**
 * The start of all three cards, and so the first keys of their encoded text. `subTitle` is a list
 * of texts, not one text.
 */
const content = {
  title: text,
  domainId: nested(DomainV1),
  contentIdentifier: nested(ContentIdentifierV1),
  subTitle: listOf(text),
};

/**
 * The badge must be a known member, but the bookmark metadata is an open record: it's kept as it
 * came, even if it names a record that isn't declared.
 */
const status = { badge: nested(BadgeV1), bookmarkMetadata: anyRecord };

export const HeroContentCard = widget('HeroContentCard');
export class HeroContentCardV1 extends record(HeroContentCard, 1, {
  ...content,
  provider,
  heroImage: text,
  previewVideo: text,
  tags: listOf(text),
  ...status,
  navigateAction,
  ...traits,
}) {}

export const InteractiveContentCard = widget('InteractiveContentCard');
/**
 * Its hero image and provider are not fields of the card itself; they can come in
 * `interactionData`, within `heroData`.
 */
export class InteractiveContentCardV1 extends record(InteractiveContentCard, 1, {
  ...content,
  interactionData: nested(InteractionDataV1),
  image: text,
  imageOverlayText: text,
  ...status,
  navigateAction,
  ...traits,
}) {}

export const DetailContentCard = widget('DetailContentCard');
/**
 * The one card without a `navigateAction`. It brings the data of its page in `detailPageInfo`
 * instead, as an open record without checked fields.
 */
export class DetailContentCardV1 extends record(DetailContentCard, 1, {
  ...content,
  tags: listOf(text),
  provider,
  heroImage: text,
  previewVideo: text,
  detailPageInfo: anyRecord,
  ...status,
  ...traits,
}) {}

/**
 * The cards may be mixed in one list, and each entry names its own class. An entry of another
 * record is dropped, so positions can differ from those in the payload.
 */
const cards = listOf(nested(HeroContentCardV1, InteractiveContentCardV1, DetailContentCardV1));

export const CardCarousel = widget('CardCarousel');
export class CardCarouselV1 extends record(CardCarousel, 1, { title: text, cards, ...traits }) {}

export const CardCarouselList = widget('CardCarouselList');
/**
 * Nests two levels of lists: carousels, each with its own title and cards.
 */
export class CardCarouselListV1 extends record(CardCarouselList, 1, {
  carousels: listOf(nested(CardCarouselV1)),
  ...traits,
}) {}

export const CardList = widget('CardList');
/**
 * The same cards as in a carousel, but without a title.
 */
export class CardListV1 extends record(CardList, 1, { cards, ...traits }) {}
