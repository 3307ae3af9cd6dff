// What the answers to a press change: in the phone's copy of the lists, and in what still waits.

import type { AllLists, ListItem } from '#shopping-list/contract';

import { isOfItem, localIdOf, mapLists, shownIn } from './items';
import type { OfflineAction, Press } from './Press';
import type { Ending } from './steps';

/** How each change has ended, by its `entryId`. A change without an ending hasn't had its turn. */
export type Endings = ReadonlyMap<string, Ending>;

function putAnswer(
  items: readonly ListItem[],
  action: OfflineAction,
  answer: ListItem | undefined,
) {
  if (!answer) return items.filter((item) => !isOfItem(action, item));

  const known = items.find(({ id }) => id === answer.id);
  if (!known) return [...items, answer];
  // The answer to a change that was done long ago may be older than what was read since.
  return (known.version ?? 0) > (answer.version ?? 0)
    ? items
    : items.map((item) =>
        item === known ? { ...answer, entryId: answer.entryId ?? known.entryId } : item,
      );
}

/** The service's lists, brought up to date by its answers to a press. */
export function withAnswers(lists: AllLists, { actions }: Press, endings: Endings): AllLists {
  return mapLists(lists, (list) => {
    let listItems: readonly ListItem[] = list.listItems;
    for (const action of actions) {
      const ending = endings.get(action.entryId);
      if (shownIn(action) === list.listInfo.listId && ending?.end === 'done') {
        listItems = putAnswer(listItems, action, ending.item);
      }
    }
    return listItems === list.listItems ? list : { ...list, listItems: [...listItems] };
  });
}

const areOfOneItem = (later: OfflineAction, action: OfflineAction) =>
  later.localId === action.localId ||
  // The item was gone, and the changed text has made a new one.
  later.localId === action.entryId ||
  (later.listItemId !== '' && later.listItemId === action.listItemId);

/** Whether the person has given the item another text since, or deleted it. */
export function isReplaced(
  action: OfflineAction,
  { pressId }: Press,
  presses: readonly Press[],
): boolean {
  const place = presses.findIndex((press) => press.pressId === pressId);
  const hasText = action.action === 'ADD' || action.action === 'EDIT';
  return presses
    .slice(place + 1)
    .flatMap(({ actions }) => actions)
    .some(
      (later) =>
        areOfOneItem(later, action) &&
        (later.action === 'DELETE' || (hasText && later.action === 'EDIT' && !later.added)),
    );
}

/**
 * Whether the service refuses the change. It still waits: one refusal may be the service's own
 * mistake.
 */
export const isRefused = (ending: Ending): boolean =>
  ending.end === 'keep' && ending.failure === 'refused';

/** Undoes changes that are refused for good, or replaced by a later one. */
export function giveUpRefused(
  press: Press,
  endings: Endings,
  presses: readonly Press[],
  isFinal: boolean,
): Endings {
  const given = new Map(endings);
  for (const action of press.actions) {
    const ending = endings.get(action.entryId);
    if (ending && isRefused(ending) && (isFinal || isReplaced(action, press, presses))) {
      given.set(action.entryId, { end: 'undo', failure: 'refused' });
    }
  }
  return given;
}

/** Has a later change to the same item follow it to its new id and version. */
function follow(later: OfflineAction, action: OfflineAction, ending: Ending): OfflineAction {
  if (ending.end === 'keep' || !areOfOneItem(later, action)) return later;
  if (ending.end === 'undo') {
    // The later sum may contain the amount that is undone now.
    return later.added ? { ...later, version: undefined } : later;
  }

  const { item } = ending;
  if (!item) return later;
  const isSeen =
    item.value === action.listItemName &&
    item.completed === action.completed &&
    (later.version === action.version || later.version === item.version);
  return {
    ...later,
    listItemId: item.id,
    localId: localIdOf(item),
    version: later.added && !isSeen ? undefined : item.version,
  };
}

/** The presses that still wait after one was sent. They now know its items by their new ids. */
export function withoutSettled(
  presses: readonly Press[],
  sent: Press,
  endings: Endings,
): readonly Press[] {
  const sentAt = presses.findIndex(({ pressId }) => pressId === sent.pressId);
  const follows = (later: OfflineAction) =>
    sent.actions.reduce((changed, action) => {
      const ending = endings.get(action.entryId);
      return ending ? follow(changed, action, ending) : changed;
    }, later);

  const isLeft = ({ entryId }: OfflineAction) => {
    const ending = endings.get(entryId);
    return !ending || ending.end === 'keep';
  };
  return presses.flatMap((press, index) => {
    if (index < sentAt) return press;
    if (index > sentAt) return { ...press, actions: press.actions.map(follows) };
    const actions = press.actions.filter(isLeft);
    return actions.length > 0 ? { ...press, actions } : [];
  });
}
