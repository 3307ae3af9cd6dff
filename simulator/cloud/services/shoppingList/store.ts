/*
 * Holds the shopping lists of each person, and what became of the items that requests created.
 * Reads go through `shelfOf`, and writes end in `changeShelf`, which puts a new shelf in place of
 * the old one instead of altering it. Functions that take a list or item id refuse an unknown one
 * with 404 before they write. Remembering answers is a separate step: `addItem` and `removeItem`
 * don't do it, so it's up to their callers.
 */
import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';
import { newId } from '../../serving/newId';
import { categoryOf } from './categoryOf';

export interface MetadataEntry {
  type: string;
  [field: string]: unknown;
}

export interface ListItem {
  id: string;
  /** The id of the request that created the item. Undefined if it came by voice. */
  entryId?: string;
  listId: string;
  value: string;
  completed: boolean;
  /**
   * Starts at 1 and grows by one with each `changeItem`, even if the fields stay the same.
   */
  version: number;
  categoryValue: string;
  updatedDateTime: number;
  listItemMetadata?: MetadataEntry[];
}

export interface ShoppingList {
  listInfo: { listId: string; listName: string; defaultList: boolean };
  listItems: ListItem[];
  listMetadata: MetadataEntry[];
}

interface Shelf {
  lists: readonly ShoppingList[];
  /** What became of the item of each request, by `entryId`. Null means that it was deleted. */
  answers: Readonly<Partial<Record<string, ListItem | null>>>;
}

const shelves = simulatedState<Readonly<Partial<Record<string, Shelf>>>>(
  'cloud.shoppingList',
  () => ({}),
);

function createList(personId: string, listName: string, defaultList = false): ShoppingList {
  // The id follows from person and name: "Camping trip" of "person-maya" becomes
  // "person-maya-camping-trip". So lists that are created anew have the same ids as before.
  const listId = `${personId}-${listName.toLowerCase().replaceAll(' ', '-')}`;
  return { listInfo: { listId, listName, defaultList }, listItems: [], listMetadata: [] };
}

/** The person's lists at first. The default one isn't the first, so clients have to look for it. */
const createShelf = (personId: string): Shelf => ({
  lists: [
    createList(personId, 'To-do'),
    createList(personId, 'Shopping', true),
    createList(personId, 'Camping trip'),
  ],
  answers: {},
});

/**
 * Reading doesn't store the first lists. They are made afresh at each call until the first change
 * saves them, which goes unnoticed because their ids are stable.
 */
const shelfOf = (personId: string) => shelves.get()[personId] ?? createShelf(personId);

function changeShelf(personId: string, change: (shelf: Shelf) => Partial<Shelf>) {
  const shelf = shelfOf(personId);
  // `change` returns only the parts that differ, so changing the lists keeps the answers, and the
  // other way round.
  shelves.update((all) => ({ ...all, [personId]: { ...shelf, ...change(shelf) } }));
}

export const listsOf = (personId: string) => shelfOf(personId).lists;

export function requireList(personId: string, listId: string): ShoppingList {
  const list = listsOf(personId).find(({ listInfo }) => listInfo.listId === listId);
  if (!list) throw new Refusal(404, 'The person has no such list.');
  return list;
}

export function requireItem(personId: string, listId: string, id: string): ListItem {
  const item = requireList(personId, listId).listItems.find((one) => one.id === id);
  if (!item) throw new Refusal(404, 'The list has no such item.');
  return item;
}

export function changeLists(personId: string, change: (list: ShoppingList) => ShoppingList) {
  changeShelf(personId, ({ lists }) => ({ lists: lists.map(change) }));
}

function changeItems(
  personId: string,
  listId: string,
  change: (items: readonly ListItem[]) => ListItem[],
) {
  // Without this check, an unknown list would match nothing below, and the change would be lost
  // silently.
  requireList(personId, listId);
  changeLists(personId, (list) =>
    list.listInfo.listId === listId ? { ...list, listItems: change(list.listItems) } : list,
  );
}

export function addItem(
  personId: string,
  listId: string,
  { value, entryId }: Pick<ListItem, 'value' | 'entryId'>,
): ListItem {
  const item: ListItem = {
    id: `item-${newId()}`,
    entryId,
    listId,
    value,
    completed: false,
    version: 1,
    categoryValue: categoryOf(value),
    updatedDateTime: Date.now(),
  };
  changeItems(personId, listId, (items) => [...items, item]);
  return item;
}

export function changeItem(
  personId: string,
  { listId, id }: Pick<ListItem, 'listId' | 'id'>,
  fields: Partial<Pick<ListItem, 'value' | 'completed' | 'listItemMetadata'>>,
): ListItem {
  const before = requireItem(personId, listId, id);
  // The category is worked out from the text, so a change that only ticks the item off falls back
  // on the text it had.
  const value = fields.value ?? before.value;
  const item = {
    ...before,
    ...fields,
    version: before.version + 1,
    categoryValue: categoryOf(value),
    updatedDateTime: Date.now(),
  };
  // Replaces the item where it stands, so a change doesn't move it within the list.
  changeItems(personId, listId, (items) => items.map((one) => (one.id === id ? item : one)));
  return item;
}

export function removeItem(personId: string, { listId, id }: Pick<ListItem, 'listId' | 'id'>) {
  // Makes removing an item a second time a 404, where the filter alone would pass over it.
  requireItem(personId, listId, id);
  changeItems(personId, listId, (items) => items.filter((one) => one.id !== id));
}

/**
 * Undefined means that no answer is remembered for this request, unlike null, which stands for a
 * deleted item. Callers have to tell the two apart.
 */
export const answerTo = (personId: string, entryId: string) => shelfOf(personId).answers[entryId];

export function rememberAnswer(personId: string, entryId: string, answer: ListItem | null) {
  changeShelf(personId, ({ answers }) => ({ answers: { ...answers, [entryId]: answer } }));
}

export function setListMetadata(personId: string, listId: string, listMetadata: MetadataEntry[]) {
  requireList(personId, listId);
  changeLists(personId, (list) =>
    list.listInfo.listId === listId ? { ...list, listMetadata } : list,
  );
  // Looks the list up again, because the change made a new object and an earlier one would still
  // have the old metadata.
  return requireList(personId, listId);
}
