import { v4 as uuid } from 'uuid';

import type { AllLists, ListItem } from '#shopping-list/contract';

import { localIdOf, serviceIdOf } from './items';
import type { OfflineAction, Press } from './Press';
import type { MergeAmount, PressedChange } from './PressedChange';

function addItem(listId: string, value: string, added?: OfflineAction['added']): OfflineAction {
  const entryId = uuid();
  return {
    action: 'ADD',
    entryId,
    listId,
    listItemId: '',
    localId: entryId,
    listItemName: value,
    completed: false,
    version: 0,
    timestamp: Date.now(),
    added,
  };
}

const changeItem = (
  item: ListItem,
  change: Pick<OfflineAction, 'action'> & Partial<OfflineAction>,
): OfflineAction => ({
  entryId: uuid(),
  listId: item.listId,
  listItemId: serviceIdOf(item),
  localId: localIdOf(item),
  listItemName: item.value,
  completed: item.completed,
  version: item.version,
  timestamp: Date.now(),
  ...change,
});

/** `shown` are the lists as the person has them before their eyes. */
export function makePress(
  changes: readonly PressedChange[],
  shown: AllLists,
  mergeAmount: MergeAmount,
): Press {
  /** A page may still hold the item as it was before the service gave it its id. */
  function changeShown(item: ListItem, change: Parameters<typeof changeItem>[1]): OfflineAction {
    for (const [mergedListId, { listItems }] of shown) {
      const found = listItems.find((one) => localIdOf(one) === localIdOf(item));
      if (found) return changeItem(found, { mergedListId, ...change });
    }
    return changeItem(item, change);
  }

  const toAction = (change: PressedChange): OfflineAction => {
    switch (change.kind) {
      case 'add':
        return addItem(change.listId, change.value);
      case 'amount': {
        const { listId, added } = change;
        const items = shown.get(listId)?.listItems.filter(({ completed }) => !completed) ?? [];
        const { item, value } = mergeAmount(added, items);
        return item
          ? changeShown(item, { action: 'EDIT', listItemName: value, added })
          : addItem(listId, value, added);
      }
      case 'edit':
        return changeShown(change.item, { action: 'EDIT', listItemName: change.value });
      case 'checkoff':
        return changeShown(change.item, { action: 'CHECKOFF', completed: change.completed });
      case 'delete':
        return changeShown(change.item, { action: 'DELETE' });
      case 'feedback':
        return changeShown(change.item, { action: 'SPEAKER_ATTRIBUTION_FEEDBACK' });
    }
  };
  return { pressId: uuid(), actions: changes.map(toAction) };
}
