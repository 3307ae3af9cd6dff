import type { AllLists, ListItem, ShoppingList } from '#shopping-list/contract';

import {
  changeItems,
  deleteKeptLists,
  keepSendingChanges,
  readLists,
  setQueueHooks,
} from '../queue/changeQueue';
import type { PressedChange, QueueHooks } from '../queue/PressedChange';

/** The one way to the shopping lists. There is one of it, in the shopping list's client. */
export class ListSdk {
  // Not built yet: the rest of the construction, and what else the facade can do.
  constructor(configure: () => void, recorder: { record: () => void }, hooks: QueueHooks) {
    configure();
    setQueueHooks(hooks);
    recorder.record();
  }

  /** All lists of the person, with their own changes on top; offline the phone's copy. */
  getAllLists(recorder?: { record: () => void }): Promise<AllLists> {
    return readLists(recorder);
  }

  async getListItemsByListIdAsync(
    listId: string,
    _eventName: string,
  ): Promise<ShoppingList | undefined> {
    return (await readLists()).get(listId);
  }

  async addItemToListAsync(value: string, listId: string, eventName: string) {
    return (await changeItems([{ kind: 'add', listId, value }], eventName))[0];
  }

  async editListItemAsync(item: ListItem, { value }: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'edit', item, value }], eventName))[0];
  }

  async checkoffListItemAsync(item: ListItem, { completed }: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'checkoff', item, completed }], eventName))[0];
  }

  async deleteListItemAsync(item: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'delete', item }], eventName))[0];
  }

  /** What one press changes, kept together: a recipe's ingredients, or all items deleted. */
  changeItemsAsync(changes: readonly PressedChange[], eventName: string): Promise<ListItem[]> {
    return changeItems(changes, eventName);
  }

  /** Sends what waits, now and at each new chance. For the life of the application. */
  keepSendingChanges(): void {
    keepSendingChanges();
  }

  /** For a deletion of all data. */
  deleteKeptLists(): Promise<void> {
    return deleteKeptLists();
  }
}
