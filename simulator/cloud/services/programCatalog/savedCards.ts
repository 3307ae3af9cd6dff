/*
 * Keeps the cards that people have saved, as one list for each person id with the latest first.
 * Updates build new objects and lists instead of changing the stored ones.
 */
import { simulatedState } from '#simulator/state';

import { newId } from '../../serving/newId';
import { contents } from './content/contents';

interface SavedCard {
  associationId: string;
  contentId: string;
}

const saved = simulatedState<Partial<Record<string, readonly SavedCard[]>>>(
  'cloud.programCatalog.saved',
  () => ({}),
);

/** The person's saved cards, the latest first. */
export const savedCardsOf = (personId: string) => saved.get()[personId] ?? [];

/**
 * An id that isn't in the catalog becomes an empty list, which flatMap drops, so the result can be
 * shorter than the saved cards.
 */
export const savedContentsOf = (personId: string) =>
  savedCardsOf(personId).flatMap(
    (card) => contents.find(({ contentId }) => contentId === card.contentId) ?? [],
  );

/** Saves a card. A saved one keeps its association. */
export function saveCard(personId: string, contentId: string): SavedCard {
  const before = savedCardsOf(personId);
  const known = before.find((card) => card.contentId === contentId);
  if (known) return known;

  const associationId = `saved-${newId()}`;
  const card = { associationId, contentId };
  saved.update((all) => ({ ...all, [personId]: [card, ...before] }));
  return card;
}

/**
 * An id that isn't in the person's list leaves its cards as they were.
 */
export function takeOffCard(personId: string, associationId: string): void {
  saved.update((all) => ({
    ...all,
    [personId]: savedCardsOf(personId).filter((card) => card.associationId !== associationId),
  }));
}
