import type { AllLists, ListItem, MetadataEntry, ShoppingList } from '#shopping-list/contract';

import type { OfflineAction, Press } from './Press';

/** The id of an item that the service doesn't know yet begins with this. */
const OFFLINE_ITEM_ID_PREFIX = 'offline-';

/** An item's id from the moment it's made, before the service knows it and after. */
export const localIdOf = (item: ListItem) => item.entryId ?? item.id;

/** The service's id of an item. Empty while the service doesn't know the item. */
export const serviceIdOf = ({ id }: ListItem) => (id.startsWith(OFFLINE_ITEM_ID_PREFIX) ? '' : id);

/** The list in which the person sees the item. */
export const shownIn = ({ listId, mergedListId = listId }: OfflineAction) => mergedListId;

export const isOfItem = (action: OfflineAction, item: ListItem) =>
  item.id === action.listItemId || localIdOf(item) === action.localId;

/** The item's notes without those on who has said it. */
export const withoutSpeaker = ({ listItemMetadata }: ListItem): MetadataEntry[] | undefined =>
  listItemMetadata?.filter(({ type }) => type !== 'PERSON_INFO');

const toNewItem = (action: OfflineAction): ListItem => ({
  id: OFFLINE_ITEM_ID_PREFIX + action.entryId,
  entryId: action.entryId,
  listId: action.listId,
  value: action.listItemName,
  completed: false,
  version: 0,
  // The category until the service has found the right one.
  categoryValue: 'Other',
});

/**
 * Puts a change on top of the items. An added item may be there already, if the answer was lost.
 */
function putOnTop(items: ListItem[], action: OfflineAction): void {
  const index = items.findIndex((item) => isOfItem(action, item));
  const item = items[index];

  if (!item) {
    // If the item is gone, its changed text becomes a new item.
    if (action.action === 'ADD' || action.action === 'EDIT') items.push(toNewItem(action));
  } else if (action.action === 'DELETE') {
    items.splice(index, 1);
  } else if (action.action === 'CHECKOFF') {
    items[index] = { ...item, completed: action.completed };
  } else if (action.action === 'EDIT') {
    items[index] = { ...item, value: action.listItemName };
  } else {
    items[index] = { ...item, listItemMetadata: withoutSpeaker(item) };
  }
}

/** The lists as they will be once the service has done all that waits. */
export function withPresses(lists: AllLists, presses: readonly Press[]): AllLists {
  const itemsOf = new Map<string, ListItem[]>();
  for (const action of presses.flatMap(({ actions }) => actions)) {
    const listId = shownIn(action);
    const items = itemsOf.get(listId) ?? [...(lists.get(listId)?.listItems ?? [])];
    itemsOf.set(listId, items);
    putOnTop(items, action);
  }

  return mapLists(lists, (list) => {
    const listItems = itemsOf.get(list.listInfo.listId);
    return listItems ? { ...list, listItems } : list;
  });
}

/** An item's text without its amount, and without the blank that keyboards add after a word. */
const toKeyword = (text: unknown) =>
  typeof text === 'string' ? text.toLowerCase().split(',')[0]?.trim() : undefined;

/** The items under the categories that the person has chosen for them: "eggs" are "Breakfast". */
export const withChosenCategories = (lists: AllLists): AllLists =>
  mapLists(lists, (list) => {
    const chosen = list.listMetadata.filter(({ type }) => type === 'CATEGORY_OVERRIDE_METADATA');
    if (chosen.length === 0) return list;
    const listItems = list.listItems.map((item) => {
      const name = toKeyword(item.value);
      const category = chosen.findLast(({ keyword }) => toKeyword(keyword) === name)?.category;
      return typeof category === 'string' ? { ...item, categoryValue: category } : item;
    });
    return { ...list, listItems };
  });

export const mapLists = (lists: AllLists, change: (list: ShoppingList) => ShoppingList): AllLists =>
  new Map(Array.from(lists, ([listId, list]) => [listId, change(list)]));

const looksTheSame = (a: ListItem, b: ListItem) =>
  a.version === b.version &&
  a.value === b.value &&
  a.completed === b.completed &&
  a.categoryValue === b.categoryValue &&
  a.listItemMetadata?.length === b.listItemMetadata?.length;

function reuseList(list: ShoppingList, before: ShoppingList): ShoppingList {
  const known = new Map(before.listItems.map((item) => [item.id, item]));
  const listItems = list.listItems.map((item) => {
    const last = known.get(item.id);
    return last && looksTheSame(item, last) ? last : item;
  });

  const isSame =
    listItems.length === before.listItems.length &&
    listItems.every((item, index) => item === before.listItems[index]) &&
    JSON.stringify([list.listInfo, list.listMetadata]) ===
      JSON.stringify([before.listInfo, before.listMetadata]);
  return isSame ? before : { ...list, listItems };
}

/** The same lists, with the objects of before wherever nothing has changed: no row is redrawn. */
export const reuseUnchanged = (lists: AllLists, before: AllLists): AllLists =>
  mapLists(lists, (list) => {
    const last = before.get(list.listInfo.listId);
    return last ? reuseList(list, last) : list;
  });
