/*
 * Turns catalog cards from the store into the data that card views show. `getBadgingContext`
 * derives a map of statuses from the person's sessions and programs, and callers hand that map,
 * with the picture addresses, to the builder at the end. Records are kept per card object in a map
 * that all callers share, so unchanged cards keep their identity. `findTitle` reads loaded pages
 * directly and needs neither.
 */
import { createSelector } from 'reselect';

import type { PageStatus } from '#platform/catalog';

import type { BadgingContext, ContentCardData } from './cards';
import type { BrowsePageItems, CatalogCard } from './catalogPages';
import type { LabDomainState } from './labDomain';

/** Gives all cards of a list or of its carousels. */
export const cardsOf = (items: BrowsePageItems): readonly CatalogCard[] =>
  items.layoutType === 'List' ? items.cards : items.carousels.flatMap(({ cards }) => cards);

/** Finds a content's title on a card that was loaded. */
export const findTitle = (labDomain: LabDomainState, contentId: string): string | undefined =>
  [
    labDomain.programsBrowsePageConfigs,
    labDomain.workoutsBrowsePageConfigs,
    labDomain.recipesBrowsePageConfigs,
    labDomain.relatedLabsConfigs,
    labDomain.contentCarousels,
    labDomain.bookmarksContentCarousels,
  ]
    .flatMap((configs) => [...configs.values()])
    .flatMap(({ config }) => (config ? cardsOf(config.browsePageItems) : []))
    .find((card) => card.contentId === contentId)?.title;

/**
 * Recomputes only when one of the three lists is replaced, so the map keeps its identity in
 * between. Lists that weren't loaded yet are undefined and count as empty.
 */
export const getBadgingContext: (labDomain: LabDomainState) => BadgingContext = createSelector(
  [
    (labDomain: LabDomainState) => labDomain.completedHealthSessionInstances,
    (labDomain: LabDomainState) => labDomain.completedUserExperimentWrappers,
    (labDomain: LabDomainState) => labDomain.activeUserExperimentWrappers,
  ],
  (sessions = [], completed = [], active = []) => {
    const badges = new Map<string, PageStatus>();
    for (const { contentId, status } of sessions) {
      if (status === 'COMPLETED') badges.set(contentId, 'Completed');
    }
    for (const { userExperimentInstance } of completed) {
      badges.set(userExperimentInstance.experimentId, 'Completed');
    }
    // Runs last because a later `set` overwrites an earlier one: a program that was completed once
    // and is now followed again gets "InProgress".
    for (const { userExperimentInstance } of active) {
      badges.set(userExperimentInstance.experimentId, 'InProgress');
    }
    return badges;
  },
);

/**
 * Gives the card's badge. A page that was loaded earlier may still call a canceled program "in
 * progress".
 */
function badgeOf({ contentId, badge }: CatalogCard, badges: BadgingContext) {
  // The person's own status wins. Without one, a card's "Completed" stays but its "InProgress" is
  // dropped, which also happens while the active programs aren't loaded.
  return badges.get(contentId) ?? (badge === 'InProgress' ? undefined : badge);
}

/**
 * Keyed by the card object, not its content id, so an entry can be collected together with its
 * card. Only the latest record of each card is held.
 */
const built = new WeakMap<CatalogCard, ContentCardData>();

function buildCard(
  card: CatalogCard,
  images: ReadonlyMap<string, string>,
  badges: BadgingContext,
): ContentCardData {
  const imageSrc = card.image === undefined ? undefined : images.get(card.image);
  const badgeStatus = badgeOf(card, badges);
  const held = built.get(card);
  // Comparing these two values is enough, as all others come from the card itself. That requires
  // cards to be replaced, never changed in place; otherwise a stale record is returned.
  if (held && held.imageSrc === imageSrc && held.badgeStatus === badgeStatus) return held;

  const { contentId, revisionId, contentType, domainId, title, subTitle, duration, provider } =
    card;
  const content = { contentId, revisionId, contentType, domainId, title, subTitle, duration };
  const data = { ...content, provider, imageFooter: provider, imageSrc, badgeStatus };
  built.set(card, data);
  return data;
}

/** Builds the data of cards. A card gives the same record until its picture or badge changes. */
export const buildCarouselCardsDataFromCarouselCardAndContext = (
  cards: readonly CatalogCard[],
  images: ReadonlyMap<string, string>,
  badges: BadgingContext,
): ContentCardData[] => cards.map((card) => buildCard(card, images, badges));
