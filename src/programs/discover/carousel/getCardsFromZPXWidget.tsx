/*
 * Converts the server's carousel records into items for the home feed's cards. Records without a
 * usable title are dropped first; toItem then assembles the rest from the helpers for texts, save
 * button and press handler. Missing or unknown parts lead to a plainer card rather than to an
 * error.
 */
import type { ContentCardItem } from '#home/cards';
import type { ContentType } from '#platform/catalog';
import { createLogger, describeError } from '#platform/utilities';
import { getAnalyticsMetadataFromPayload, getWidgetIdFromPayload } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import type { Discover } from '#presentation/schema';
import { BookmarkBrowseCard } from '#programs/cards';
import { RivuzeAsset } from '#ui/loading';

import { asText, toPressHandler } from '../fromServer';
import { getString } from '../strings';

/**
 * Named after version 7, but cards of version 3 pass through here too, so fields that differ are
 * tested with "in" before use.
 */
type CardRecord = NonNullable<Discover.ContentCarouselV7['cards']>[number];

const PICTURE_RATIO = 16 / 9;

/**
 * Keys are typed as unknown so that any value from the server can be looked up; one that isn't
 * listed gives undefined.
 */
const BADGES = new Map<unknown, Parameters<typeof getString>[0]>([
  ['New', 'badge_new'],
  ['InProgress', 'badge_in_progress'],
  ['Completed', 'badge_completed'],
]);

/** The catalog's names for kinds of content. */
const CONTENT_TYPES = new Map<unknown, ContentType>([
  ['Workout', 'WORKOUT'],
  ['Program', 'PROGRAM'],
  ['Recipe', 'RECIPE'],
  ['InteractiveWorkout', 'AI_WORKOUT'],
  ['SleepSingle', 'SLEEP_SINGLE'],
  ['MindfulnessSingle', 'MINDFULNESS_SINGLE'],
  ['CheckInWorkout', 'CHECK_IN_WORKOUT'],
]);

const DOMAIN_NAME = 'Discover';

const log = createLogger(DOMAIN_NAME);

/**
 * A failing conversion is caught here, so one bad action costs only its own card the press
 * handler, not the whole carousel.
 */
function readPress({ navigateAction }: CardRecord, key: string): (() => void) | undefined {
  if (!navigateAction) return undefined;
  try {
    return toPressHandler(NavigationAction.fromNavigateToPage(navigateAction));
  } catch (error) {
    log.warn(`The card ${key} can't be opened: ${describeError(error)}`);
    return undefined;
  }
}

function readTexts(card: CardRecord) {
  const subtitles = (card.subTitle ?? []).map(asText);
  // Tests for the field itself, not its value. A card may have the field with nothing in it, hence
  // the optional access below.
  if (!('duration' in card)) {
    return { overlay: 'brand' in card ? asText(card.brand) : undefined, facts: subtitles };
  }

  // The badge is only a fallback: the overlay's own text wins, and an unknown badge leaves the
  // card without an overlay.
  const badge = BADGES.get(card.badge?.stringValue);
  return {
    overlay: asText(card.imageOverlayText) ?? (badge && getString(badge)),
    facts: [asText(card.duration?.description), ...subtitles],
  };
}

/** Draws a save button, but only for contents that the catalog can find again. */
function drawSaveButton({ title, contentIdentifier }: CardRecord) {
  const contentId = asText(contentIdentifier?.contentId);
  const contentVersionId = asText(contentIdentifier?.contentVersionId);
  const contentType = CONTENT_TYPES.get(contentIdentifier?.contentType?.stringValue);
  // All three are needed, so a kind of content missing from the map gets no button.
  if (!contentId || !contentVersionId || !contentType) return undefined;
  return (
    <BookmarkBrowseCard
      {...{ contentId, contentVersionId, contentType }}
      title={asText(title) ?? ''}
      pageId={DOMAIN_NAME}
    />
  );
}

function toItem(card: CardRecord, index: number, carouselTitle?: string): ContentCardItem {
  const identifier = card.contentIdentifier;
  const contentId = asText(identifier?.contentId);
  // The last fallback is made from the position: the third card kept in an untitled carousel
  // becomes "card-2".
  const key = getWidgetIdFromPayload(card) ?? contentId ?? `${carouselTitle ?? 'card'}-${index}`;
  const image = asText(card.image);
  const { overlay, facts } = readTexts(card);
  // Removes empty and repeated texts, keeping the first of each. "20 min", "Yoga", "20 min",
  // "Easy" fills the footer with "20 min", "Yoga", "Easy"; a fourth distinct text is dropped.
  const [first, second, third] = new Set(facts.filter(Boolean));

  return {
    key,
    testID: key,
    title: asText(card.title),
    content: image && <RivuzeAsset type="image" src={image} fullWidthRatio={PICTURE_RATIO} />,
    overlayText: overlay,
    footerFirstMetadata: first,
    footerSecondMetadata: second,
    footerThirdMetadata: third,
    footerRightIcon: drawSaveButton(card),
    onPress: readPress(card, key),
    domainOverrideMetadata: {
      analyticsMetadata: {
        domainName: DOMAIN_NAME,
        horizontalContainerName: carouselTitle,
        contentId,
        contentVersionId: asText(identifier?.contentVersionId),
        contentType: asText(identifier?.contentType?.stringValue),
        ...getAnalyticsMetadataFromPayload(card),
      },
    },
  };
}

/**
 * Filtering comes before numbering, so the index counts only the cards that are kept.
 */
export function getCardsFromZPXWidget(
  cards: readonly CardRecord[] = [],
  carouselTitle?: string,
): ContentCardItem[] {
  // A list from the server may contain anything that can be decoded, even null.
  return cards
    .filter((card) => asText(card?.title) !== undefined)
    .map((card, index) => toItem(card, index, carouselTitle));
}
