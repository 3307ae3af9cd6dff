import { configureSDKModuleManager } from '../facade/configureSDKModuleManager';
import { getSdkStore } from '../store/store';
import { changeItems, readLists } from './changeQueue';
import { setQueueHooks } from './hooks';
import { deleteKeptLists } from './keptLists';
import type { MergeAmount, PressedChange } from './PressedChange';
import { keepSendingChanges, sendAtNewChance } from './sending';

const SHOPPING = 'person-maya-shopping';

/** "Eggs, 2" and three more are "Eggs, 5". */
const mergeAmount: MergeAmount = ({ name, quantity }, items) => {
  const item = items.find(({ value }) => value.split(',')[0] === name);
  const before = Number(item?.value.split(', ')[1] ?? 0);
  return { item, value: `${name}, ${before + quantity}` };
};

/** The queue as the shopping list's client uses it, with items by their text. */
export function startQueue(listId = SHOPPING) {
  const refusedLater: string[] = [];
  configureSDKModuleManager();
  setQueueHooks({ mergeAmount, onRefusedLater: (texts) => refusedLater.push(...texts) });

  const items = () => getSdkStore().getState().list.allLists.get(listId)?.listItems ?? [];
  function find(text: string) {
    const item = items().find(({ value }) => value === text);
    if (!item) throw new Error(`"${text}" isn't shown.`);
    return item;
  }
  const press = (...changes: PressedChange[]) => changeItems(changes, 'TEST');

  return {
    refusedLater,
    items,
    find,
    /** "✓ Milk" is checked off. */
    shown: () => items().map(({ value, completed }) => (completed ? `✓ ${value}` : value)),
    read: () => readLists(),
    press,
    add: (...texts: string[]) =>
      press(...texts.map((value) => ({ kind: 'add', listId, value }) as const)),
    /** Adds amounts to the list as a recipe does. */
    addAmounts: (amounts: Record<string, number>) =>
      press(
        ...Object.entries(amounts).map(
          ([name, quantity]) =>
            ({ kind: 'amount', listId, added: { name, quantity, unit: 'COUNT' } }) as const,
        ),
      ),
    rename: (text: string, value: string) => press({ kind: 'edit', item: find(text), value }),
    tick: (text: string, completed = true) =>
      press({ kind: 'checkoff', item: find(text), completed }),
    remove: (...texts: string[]) =>
      press(...texts.map((text) => ({ kind: 'delete', item: find(text) }) as const)),
    sendWaiting: sendAtNewChance,
    keepSendingChanges,
    deleteKeptLists,
  };
}
