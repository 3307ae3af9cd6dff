import { mergeList, spoilItem } from './describeLists';
import { BREAKING_WORD, REFUSED_WORD } from './shoppingList';
import {
  addItem,
  changeItem,
  changeLists,
  listsOf,
  removeItem,
  type ListItem,
  type ShoppingList,
} from './store';

const SHOPPING = 'Shopping';

function findList(personId: string, listName: string): ShoppingList {
  const found = listsOf(personId).find(({ listInfo }) => listInfo.listName === listName);
  if (!found) throw new Error(`There is no list "${listName}".`);
  return found;
}

const itemsOf = (personId: string, listName = SHOPPING): ListItem[] =>
  findList(personId, listName).listItems;

function find(personId: string, text: string): ListItem {
  const found = itemsOf(personId).find(({ value }) => value === text);
  if (!found) throw new Error(`"${text}" is not on the shopping list.`);
  return found;
}

/**
 * Controls of the shopping lists. They name items by their texts. Where two have the same, it's the
 * first.
 */
export const simulatedShoppingList = {
  refusedWord: REFUSED_WORD,
  breakingWord: BREAKING_WORD,
  listsOf,
  /** The items of the list "Shopping", which is the default list at first. */
  itemsOf,

  /** Changes the shopping list as somebody else does, for example by voice. */
  assistant: {
    add(personId: string, ...texts: string[]): void {
      this.addTo(SHOPPING, personId, ...texts);
    },
    addTo(listName: string, personId: string, ...texts: string[]): void {
      const { listId } = findList(personId, listName).listInfo;
      for (const value of texts) addItem(personId, listId, { value });
    },
    rename(personId: string, text: string, value: string): void {
      changeItem(personId, find(personId, text), { value });
    },
    tick(personId: string, text: string, completed = true): void {
      changeItem(personId, find(personId, text), { completed });
    },
    remove: (personId: string, text: string): void => removeItem(personId, find(personId, text)),
  },

  /** Sets the person's default list. Without a name, they have none. */
  setDefaultList(personId: string, listName?: string): void {
    changeLists(personId, (list) => ({
      ...list,
      listInfo: { ...list.listInfo, defaultList: list.listInfo.listName === listName },
    }));
  },

  /**
   * Shows the items of this list in the default one from now on, though they still belong to it.
   */
  merge: (personId: string, listName: string): void =>
    mergeList(findList(personId, listName).listInfo.listId),

  /** Makes the service send the item without its text from now on. */
  spoil: (personId: string, text: string): void => spoilItem(find(personId, text)),
};
