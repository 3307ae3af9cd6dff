import { AnswerDroppedError } from '#platform/authentication';
import {
  ANSWER_LIMIT_MS,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  withTimeLimit,
} from '#platform/utilities';
import type { AllLists, ListItem, MetadataEntry, ShoppingList } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import { QMTRRecorder } from '../services/recorders';
import { tellWhoWaits, waitForAnswer } from './awaited';
import { runErrand } from './errands';
import { hooks } from './hooks';
import { isOfItem, mapLists } from './items';
import { getKeptLists, outbox, type KeptLists } from './keptLists';
import { makePress } from './makePress';
import { isOnline, switchNetworkStateTo } from './network';
import type { Press } from './Press';
import type { PressedChange } from './PressedChange';
import { refresh } from './reading';
import { sendWaiting } from './sending';

/** The limit while the phone has a copy to show. A later answer still shows. */
const LONGEST_READING_BESIDE_COPY_MS = 4 * ONE_SECOND_MS;

async function keep(press: Press, kept: KeptLists): Promise<void> {
  kept.set({ presses: [...kept.presses, press] });
  try {
    await outbox.add(press, kept.personId);
  } catch (error) {
    tellWhoWaits(press.pressId);
    kept.set({ presses: kept.presses.filter(({ pressId }) => pressId !== press.pressId) });
    throw new ListServiceError('refused', error);
  }
}

/**
 * Keeps what one press has changed, shows it at once, and sends it. Resolves with the changed items
 * that are still there: also when it's only kept for later. Rejects when it's undone.
 */
export async function changeItems(
  changes: readonly PressedChange[],
  eventName: string,
): Promise<ListItem[]> {
  QMTRRecorder.start(eventName).record();
  if (changes.length === 0) return [];

  const kept = await getKeptLists();
  const press = makePress(changes, kept.shown, hooks.mergeAmount);
  // Without a network there's no answer to wait for.
  const answer = isOnline() ? waitForAnswer(press.pressId) : undefined;
  await keep(press, kept);

  void sendWaiting();
  const failure = await answer;
  if (failure) throw new ListServiceError(failure);

  const items = Array.from(kept.shown.values()).flatMap(({ listItems }) => listItems);
  return items.filter((item) => press.actions.some((action) => isOfItem(action, item)));
}

/** Puts other notes on a list, among them the categories that the person has chosen for items. */
export async function changeListMetadata(
  listId: string,
  listMetadata: MetadataEntry[],
): Promise<ShoppingList | undefined> {
  const kept = await getKeptLists();
  if (kept.answer) {
    const answer = mapLists(kept.answer, (list) =>
      list.listInfo.listId === listId ? { ...list, listMetadata } : list,
    );
    kept.set({ answer });
    await kept.writeAnswer();
  }
  try {
    await runErrand({ kind: 'metadata', listId, listMetadata });
  } catch (error) {
    // Shows again what the service has, in place of the refused notes.
    await refresh(kept).catch(() => (kept.isOld = true));
    throw error;
  }
  return kept.shown.get(listId);
}

/**
 * Reads the service's lists, with the waiting changes on top. Without a network it gives the
 * phone's copy, or the service's error if there is none.
 */
export async function readLists(recorder?: { record: () => void }): Promise<AllLists> {
  const kept = await getKeptLists();
  if (kept.answer && (await isKnownToBeOffline())) {
    kept.isOld = true;
    return kept.shown;
  }

  try {
    await withTimeLimit(
      refresh(kept, recorder),
      kept.answer ? LONGEST_READING_BESIDE_COPY_MS : ANSWER_LIMIT_MS,
      () => new ListServiceError('unreachable'),
    );
  } catch (error) {
    const isOutOfReach =
      error instanceof ListServiceError && ['unreachable', 'unavailable'].includes(error.kind);
    // An old list is asked for again later, also when there's nothing to show until then.
    if (isOutOfReach) kept.isOld = true;
    if (!isOutOfReach || !kept.answer) throw error;
    // The next press shouldn't wait through the same silence.
    if (error.kind === 'unreachable') switchNetworkStateTo('offline');
  }
  if (kept.presses.length > 0) void sendWaiting();
  if (kept.isCurrent()) return kept.shown;
  throw new AnswerDroppedError('Somebody else has signed in meanwhile.');
}
