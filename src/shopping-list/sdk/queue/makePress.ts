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
  // A page may still hold an item as it was before the service gave it its id.
  const asShown = (item: ListItem) =>
    shown.get(item.listId)?.listItems.find((one) => localIdOf(one) === localIdOf(item)) ?? item;

  const toAction = (change: PressedChange): OfflineAction => {
    switch (change.kind) {
      case 'add':
        return addItem(change.listId, change.value);
      case 'amount': {
        const { listId, added } = change;
        const items = shown.get(listId)?.listItems.filter(({ completed }) => !completed) ?? [];
        const { item, value } = mergeAmount(added, items);
        return item
          ? changeItem(item, { action: 'EDIT', listItemName: value, added })
          : addItem(listId, value, added);
      }
      case 'edit':
        return changeItem(asShown(change.item), {
          action: 'EDIT',
          listItemName: change.value,
        });
      case 'checkoff':
        return changeItem(asShown(change.item), {
          action: 'CHECKOFF',
          completed: change.completed,
        });
      case 'delete':
        return changeItem(asShown(change.item), { action: 'DELETE' });
      case 'feedback':
        return changeItem(asShown(change.item), { action: 'SPEAKER_ATTRIBUTION_FEEDBACK' });
    }
  };
  return { pressId: uuid(), actions: changes.map(toAction) };
}
