import { simulatedState } from '#simulator/state';

import type { ListItem, ShoppingList } from './store';

const spoiled = simulatedState<readonly string[]>('cloud.shoppingList.spoiled', () => []);
const merged = simulatedState<readonly string[]>('cloud.shoppingList.merged', () => []);

/** Makes the service send the item without its text from now on. */
export const spoilItem = ({ id }: ListItem) => spoiled.update((ids) => [...ids, id]);

export const mergeList = (listId: string) => merged.update((ids) => [...ids, listId]);

export const describeItem = (item: ListItem) =>
  spoiled.get().includes(item.id) ? { ...item, value: undefined } : item;

export const describeList = (list: ShoppingList) => ({
  ...list,
  listItems: list.listItems.map((item) => ({
    ...describeItem(item),
    mergedListId: list.listInfo.listId,
  })),
});

/** The lists as the service answers them. Items of a merged list stand in the default one. */
export function describeLists(lists: readonly ShoppingList[]) {
  const isMerged = ({ listInfo }: ShoppingList) => merged.get().includes(listInfo.listId);
  const guests = lists.filter(isMerged).flatMap(({ listItems }) => listItems);
  return lists
    .filter((list) => !isMerged(list))
    .map((list) =>
      describeList(
        list.listInfo.defaultList ? { ...list, listItems: [...list.listItems, ...guests] } : list,
      ),
    );
}
