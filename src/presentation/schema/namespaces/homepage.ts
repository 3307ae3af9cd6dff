// The widgets of the home feed.

import { members } from '../model/declareMembers';
import { record, trait } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyRecord, anyValue, listOf, mapOf, nested, number, text } from '../model/fields';
import { NavigateToPageActionV2, NavigateToPageActionV3 } from './core';
import { analyticsDataTrait, traits } from './coreFields';

/**
 * Declares the feed's cards, along with the actions, priorities and layout data that they hold.
 * The versions of `FeedWhatsNewCard` build on a chain of field objects, each of which spreads the
 * one before, so a change to an early one reaches all the later versions.
 */
const { enumeration, struct, widget } = familiesOf('Homepage');

/** The home page's own action for opening a page, from before the namespace "Core" had one. */
export const PageNavigateAction = struct('PageNavigateAction');
/**
 * `navigateOptions` is a map and so can't be left out: without it, `deserialize` throws
 * "PageNavigateActionV1.navigateOptions is not a map".
 */
export class PageNavigateActionV1 extends record(PageNavigateAction, 1, {
  text: text,
  navigateToPage: text,
  navigateOptions: mapOf(anyValue),
}) {}

export const DismissOnImpressionType = enumeration('DismissOnImpressionType');
export const DismissOnImpressionTypeV3 = members(DismissOnImpressionType, 3, [
  'feedManaged',
  'recorded',
  'notRecorded',
]);

/** The priority of a widget. 0 is the most urgent, in contrast to `SlotLayoutLevel`. */
export const Priority = enumeration('Priority');
export const PriorityV3 = members(Priority, 3, ['critical', 'high', 'medium', 'low']);

export const SlotLayoutLevel = enumeration('SlotLayoutLevel');
/**
 * The order is the reverse of `PriorityV3`: `high` is at 2 here, but at 1 there.
 */
export const SlotLayoutLevelV5 = members(SlotLayoutLevel, 5, ['low', 'medium', 'high', 'critical']);

/** How the feed ranks a widget. `priority` is a number, or the undecoded object of a `Priority`. */
export class SlotLayoutMetadataTraitV5 extends trait(struct('SlotLayoutMetadataTrait'), 5, {
  level: nested(SlotLayoutLevelV5),
  priority: anyValue,
}) {}

/**
 * `navigateToPage` is an enumeration member in `NavigateToPageActionV2` and plain text in the
 * other two, so a reader has to handle both forms.
 */
const tapAction = nested(NavigateToPageActionV2, NavigateToPageActionV3, PageNavigateActionV1);
const behaviors = listOf(anyRecord);
const slotLayoutMetadataTrait = nested(SlotLayoutMetadataTraitV5);

const whatsNewV1 = {
  header: text,
  imageUrl: text,
  imageAspectRatio: number,
  key: text,
  navigateAction: tapAction,
};
/**
 * This `priority` is decoded to a member, unlike the one in `SlotLayoutMetadataTraitV5`, which
 * stays as it was sent.
 */
const whatsNewV3 = { ...whatsNewV1, behaviors, priority: nested(PriorityV3) };
const whatsNewV4 = { ...whatsNewV3, ...traits };

export const FeedWhatsNewCard = widget('FeedWhatsNewCard');
export class FeedWhatsNewCardV1 extends record(FeedWhatsNewCard, 1, whatsNewV1) {}
/**
 * The fields are the same as in version 1. Only the version number differs.
 */
export class FeedWhatsNewCardV2 extends record(FeedWhatsNewCard, 2, whatsNewV1) {}
export class FeedWhatsNewCardV3 extends record(FeedWhatsNewCard, 3, whatsNewV3) {}
export class FeedWhatsNewCardV4 extends record(FeedWhatsNewCard, 4, whatsNewV4) {}
export class FeedWhatsNewCardV5 extends record(FeedWhatsNewCard, 5, {
  ...whatsNewV4,
  slotLayoutMetadataTrait,
  analyticsDataTrait,
}) {}

export const HomepageTestWidget = widget('HomepageTestWidget');
export class HomepageTestWidgetV1 extends record(HomepageTestWidget, 1, {
  testProp: anyValue,
  ...traits,
}) {}

export const FeedWhatsNewVideoCard = widget('FeedWhatsNewVideoCard');
/**
 * The order isn't that of `FeedWhatsNewCardV5`: `key` precedes `header`, and the analytics trait
 * precedes the layout trait. Sharing the card's field objects here would change the encoded order.
 */
export class FeedWhatsNewVideoCardV6 extends record(FeedWhatsNewVideoCard, 6, {
  key: text,
  header: text,
  videoAssetId: text,
  mediaId: text,
  videoAspectRatio: number,
  navigateAction: tapAction,
  behaviors,
  ...traits,
  analyticsDataTrait,
  slotLayoutMetadataTrait,
}) {}
