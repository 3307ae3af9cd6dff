// What to ask the list service for one change, and what to make of each answer.

import type { ItemFields, ListItem } from '#shopping-list/contract';

import type { ListServiceFailure } from '../ListServiceError';
import { withoutSpeaker } from './items';
import type { OfflineAction } from './Press';
import type { MergeAmount } from './PressedChange';

export type Question =
  | { ask: 'add'; value: string }
  /** `listId` is for an item that belongs to another list than the change was made on. */
  | ({ ask: 'update'; listId?: string; id: string; version?: number } & ItemFields)
  | { ask: 'delete'; id: string; version?: number }
  | { ask: 'readItem'; id: string }
  | { ask: 'readList' };

export type Answer =
  /** The service has made the change, and gives the changed item. A deletion leaves none. */
  | { done: ListItem | undefined }
  | { item: ListItem }
  /** The items that are in the list now. */
  | { items: readonly ListItem[] }
  | { failure: ListServiceFailure };

export type Ending =
  /** `item` is as the service has it now. It's undefined if the item is gone. */
  | { end: 'done'; item: ListItem | undefined }
  | { end: 'keep'; failure: ListServiceFailure }
  | { end: 'undo'; failure: ListServiceFailure };

const gone: Ending = { end: 'done', item: undefined };
const readList: Question = { ask: 'readList' };
const readItem = ({ listItemId }: OfflineAction): Question => ({ ask: 'readItem', id: listItemId });

/**
 * Refusals that undo a change while somebody waits. Later they may be the service's own mistake.
 */
const NOES: readonly ListServiceFailure[] = ['unauthorized', 'refused'];

function write(action: OfflineAction, id: string, version: number | undefined): Question {
  if (action.action === 'ADD') return { ask: 'add', value: action.listItemName };
  if (action.action === 'DELETE') return { ask: 'delete', id, version };
  // Only what the person has changed is sent: the rest may be somebody else's.
  return action.action === 'EDIT'
    ? { ask: 'update', id, version, value: action.listItemName }
    : { ask: 'update', id, version, completed: action.completed };
}

/** If the service has no such item, a changed text becomes a new one. */
const withoutItem = ({ action, listItemName }: OfflineAction): Question | Ending =>
  action === 'EDIT' ? { ask: 'add', value: listItemName } : gone;

export function firstStep(action: OfflineAction): Question | Ending {
  const isUnknown = action.action !== 'ADD' && !action.listItemId;
  if (action.added && (isUnknown || action.version === undefined)) return readList;
  if (isUnknown) return withoutItem(action);
  // The service may have notes on the item that the phone doesn't know, so they are read first.
  if (action.action === 'SPEAKER_ATTRIBUTION_FEEDBACK') return readItem(action);
  return write(action, action.listItemId, action.version);
}

export function nextStep(
  action: OfflineAction,
  question: Question,
  answer: Answer,
  { isAwaited, mergeAmount }: { isAwaited: boolean; mergeAmount: MergeAmount },
): Question | Ending {
  const endAfter = (failure: ListServiceFailure): Ending => ({
    end: isAwaited && NOES.includes(failure) ? 'undo' : 'keep',
    failure,
  });

  if ('done' in answer) return { end: 'done', item: answer.done };
  if ('item' in answer) {
    const { id, version } = answer.item;
    return action.action === 'SPEAKER_ATTRIBUTION_FEEDBACK'
      ? { ask: 'update', id, version, listItemMetadata: withoutSpeaker(answer.item) ?? [] }
      : write(action, id, version);
  }
  if ('items' in answer) {
    if (!action.added) {
      // An item that the service still lists isn't gone, whatever it has answered.
      const isListed = answer.items.some(({ id }) => id === action.listItemId);
      return isListed ? endAfter('unavailable') : withoutItem(action);
    }
    const missing = answer.items.filter(({ completed }) => !completed);
    const { item, value } = mergeAmount(action.added, missing);
    return item
      ? { ask: 'update', listId: item.listId, id: item.id, version: item.version, value }
      : { ask: 'add', value };
  }

  const { failure } = answer;
  if (failure !== 'otherVersion' && failure !== 'gone') return endAfter(failure);
  // The list itself is gone.
  if (question.ask === 'add' || question.ask === 'readList') return endAfter('refused');
  // Somebody else has changed or deleted the item.
  return failure === 'gone' || action.added ? readList : readItem(action);
}
