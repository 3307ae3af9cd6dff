// What to ask the list service for one change, and what to make of each answer.

import type { ItemFields, ListItem } from '#shopping-list/contract';

import type { ListServiceFailure } from '../ListServiceError';
import { withoutSpeaker } from './items';
import type { OfflineAction } from './Press';
import type { MergeAmount } from './PressedChange';

export type Question =
  | { ask: 'add'; value: string }
  | ({ ask: 'update'; id: string; version: number } & ItemFields)
  | { ask: 'delete'; id: string; version: number }
  | { ask: 'readItem'; id: string }
  | { ask: 'readList' };

export type Answer =
  /** It's done. A deleted item is none. */
  | { done: ListItem | undefined }
  | { item: ListItem }
  /** What isn't checked off in the list now. */
  | { items: readonly ListItem[] }
  | { failure: ListServiceFailure };

export type Ending =
  /** `item` is as the service has it now. None is there any more. */
  | { end: 'done'; item: ListItem | undefined }
  | { end: 'keep'; failure: ListServiceFailure }
  | { end: 'undo'; failure: ListServiceFailure };

/** In place of the version of an item whose text the person has never seen as it is. */
export const UNKNOWN_VERSION = -1;

const gone: Ending = { end: 'done', item: undefined };
const readList: Question = { ask: 'readList' };

type Kind = OfflineAction['action'] | 'AMOUNT';
const kindOf = ({ action, added }: OfflineAction): Kind =>
  action === 'EDIT' && added ? 'AMOUNT' : action;

type Next = (action: OfflineAction) => Question | Ending;

const readItem: Next = ({ listItemId }) => ({ ask: 'readItem', id: listItemId });
const refuse: Next = () => ({ end: 'undo', failure: 'refused' });

/** Somebody else has changed or deleted the item. */
const afterOthers: Record<'otherVersion' | 'gone', Record<Kind, Next>> = {
  otherVersion: {
    ADD: refuse,
    EDIT: readItem,
    CHECKOFF: readItem,
    DELETE: readItem,
    SPEAKER_ATTRIBUTION_FEEDBACK: readItem,
    AMOUNT: () => readList,
  },
  gone: {
    // Its list is gone.
    ADD: refuse,
    EDIT: ({ listItemName }) => ({ ask: 'add', value: listItemName }),
    CHECKOFF: () => gone,
    DELETE: () => gone,
    SPEAKER_ATTRIBUTION_FEEDBACK: () => gone,
    AMOUNT: () => readList,
  },
};

/** What becomes of the change after any other failure: while somebody waits for it, and later. */
const afterFailure: Record<
  Exclude<ListServiceFailure, 'otherVersion' | 'gone'>,
  Record<'awaited' | 'later', 'keep' | 'undo'>
> = {
  unreachable: { awaited: 'keep', later: 'keep' },
  unauthorized: { awaited: 'undo', later: 'keep' },
  unavailable: { awaited: 'undo', later: 'keep' },
  refused: { awaited: 'undo', later: 'undo' },
};

function write(action: OfflineAction, id: string, version: number): Question {
  if (action.action === 'ADD') return { ask: 'add', value: action.listItemName };
  if (action.action === 'DELETE') return { ask: 'delete', id, version };
  // Only what the person has changed: the rest may be somebody else's.
  return action.action === 'EDIT'
    ? { ask: 'update', id, version, value: action.listItemName }
    : { ask: 'update', id, version, completed: action.completed };
}

export function firstStep(action: OfflineAction): Question | Ending {
  if (action.action !== 'ADD' && !action.listItemId)
    return afterOthers.gone[kindOf(action)](action);
  if (action.added && action.version === UNKNOWN_VERSION) return readList;
  // Others may have written beside it what only the service knows.
  if (action.action === 'SPEAKER_ATTRIBUTION_FEEDBACK') return readItem(action);
  return write(action, action.listItemId, action.version);
}

export function nextStep(
  action: OfflineAction,
  question: Question,
  answer: Answer,
  { isAwaited, mergeAmount }: { isAwaited: boolean; mergeAmount: MergeAmount },
): Question | Ending {
  if ('done' in answer) return { end: 'done', item: answer.done };
  if ('item' in answer) {
    const { id, version } = answer.item;
    return action.action === 'SPEAKER_ATTRIBUTION_FEEDBACK'
      ? { ask: 'update', id, version, listItemMetadata: withoutSpeaker(answer.item) ?? [] }
      : write(action, id, version);
  }
  if ('items' in answer) {
    if (!action.added) return refuse(action);
    const { item, value } = mergeAmount(action.added, answer.items);
    return item
      ? { ask: 'update', id: item.id, version: item.version, value }
      : { ask: 'add', value };
  }

  const { failure } = answer;
  if (failure === 'otherVersion' || failure === 'gone') {
    const isOfList = question.ask === 'add' || question.ask === 'readList';
    return isOfList ? refuse(action) : afterOthers[failure][kindOf(action)](action);
  }
  return { end: afterFailure[failure][isAwaited ? 'awaited' : 'later'], failure };
}
