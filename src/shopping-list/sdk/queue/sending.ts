import { onAppStateChange } from '#native';
import { LogoutListener, subscribeToPersonChange } from '#platform/authentication';
import { weighRefusal, type OutboxItem } from '#platform/outbox';
import {
  askAgainLater,
  createCustomError,
  createLogger,
  describeError,
  isAppActive,
  isKnownToBeOffline,
  onInternetReachable,
} from '#platform/utilities';

import { isAwaited, tellAllWhoWait, tellWhoWaits } from './awaited';
import { sendErrands } from './errands';
import { hooks } from './hooks';
import { getKeptLists, outbox, type KeptLists } from './keptLists';
import { isOnline, switchNetworkStateTo } from './network';
import type { OfflineAction, Press } from './Press';
import { refresh } from './reading';
import { nextRound } from './rounds';
import { sendPress } from './sendPress';
import {
  giveUpRefused,
  isRefused,
  isReplaced,
  withAnswers,
  withoutSettled,
  type Endings,
} from './settle';

/** After so many presses that the service couldn't take, it's left alone until the next round. */
const MOST_TROUBLES = 3;

/** There's no network: nothing can be sent, whatever comes next. */
const RoundEndedError = createCustomError('RoundEndedError');

const log = createLogger('ShoppingListQueue');

/** How many rounds have failed in a row. */
let failedRounds = 0;
let stopWaiting: (() => void) | undefined;
let upcoming: Promise<KeptLists | undefined> | undefined;
let isNewChance = false;
/** The press at which the last round has ended. */
let obstacle: string | undefined;
/** Presses that the service couldn't take, and may never take: a round begins with the others. */
const putBack = new Set<string>();

/** A change that has to wait holds back the later changes to the same item. */
function createHoldingBack() {
  const items = new Set<string>();
  return {
    has: ({ localId, listItemId }: OfflineAction) => items.has(localId) || items.has(listItemId),
    add({ localId, listItemId }: OfflineAction) {
      items.add(localId);
      if (listItemId) items.add(listItemId);
    },
  };
}

function takeAnswers(kept: KeptLists, press: Press, endings: Endings): void {
  kept.answered += 1;
  if (kept.answer) kept.set({ answer: withAnswers(kept.answer, press, endings) });
}

/**
 * Writes the answers into the phone's copy first, and then strikes off the changes. If the
 * application is killed in between, they are sent once more, to the same effect.
 */
async function settle(
  { personId, content: press }: OutboxItem<Press>,
  endings: Endings,
  kept: KeptLists,
): Promise<void> {
  takeAnswers(kept, press, endings);
  await kept.writeAnswer();

  // The kept presses and the outbox change together, since the next press builds on what is shown.
  kept.set({ presses: withoutSettled(kept.presses, press, endings) });
  const written = outbox.update((contents) => {
    const presses = contents.items.map(({ content }) => content);
    const left = new Map(
      withoutSettled(presses, press, endings).map((one) => [one.pressId, one] as const),
    );
    const items = contents.items.flatMap((item) => {
      const content = left.get(item.content.pressId);
      return content ? { ...item, content } : [];
    });
    return { ...contents, items };
  }, personId);
  await written.catch(async (error: unknown) => {
    const { items } = await outbox.read(personId);
    kept.set({ presses: items.map(({ content }) => content) });
    throw error;
  });

  // The person may have left and come back, and have loaded their lists with the change still
  // waiting.
  const present = await getKeptLists().catch(() => kept);
  if (present === kept || present.personId !== personId) return;
  takeAnswers(present, press, endings);
  present.set({ presses: withoutSettled(present.presses, press, endings) });
  await present.writeAnswer();
}

function tell(press: Press, endings: Endings, kept: KeptLists): void {
  const undone = press.actions.flatMap((action) => {
    const ending = endings.get(action.entryId);
    return ending?.end === 'undo' ? { failure: ending.failure, action } : [];
  });
  const isUndone = undone.length === press.actions.length;
  const isHeard = isUndone && isAwaited(press.pressId);
  tellWhoWaits(press.pressId, isUndone ? undone[0]?.failure : undefined);
  // Nobody else may hear what this person buys.
  if (isHeard || !kept.isCurrent()) return;
  const missed = undone.filter(({ action }) => !isReplaced(action, press, kept.presses));
  if (missed.length > 0) hooks.onRefusedLater(missed.map(({ action }) => action.listItemName));
}

/** Whether another item has got the change, as its own was gone or checked off. */
const isElsewhere = (press: Press, endings: Endings) =>
  press.actions.some(({ entryId, listItemId }) => {
    const ending = endings.get(entryId);
    return listItemId && ending?.end === 'done' && ending.item && ending.item.id !== listItemId;
  });

/** Sends all presses that aren't put back. Tells whether each has had its turn. */
async function sendOthers(kept: KeptLists): Promise<boolean> {
  const heldBack = createHoldingBack();
  let troubles = 0;

  await outbox.send(async (item, mayGoOn) => {
    const { content: press, personId } = item;
    if (personId !== kept.personId) return 'keep';
    const isWaitedFor = isAwaited(press.pressId);
    // A person who waits for a press has to hear of the trouble.
    const isItsTurn = isWaitedFor || (troubles < MOST_TROUBLES && !putBack.has(press.pressId));

    const free = isItsTurn ? press.actions.filter((action) => !heldBack.has(action)) : [];
    const answers = await sendPress(press, free, personId, mayGoOn);
    const { isFinal } = weighRefusal(item.refusedSince);
    const endings = giveUpRefused(press, answers, kept.presses, isFinal);
    const outcomes = Array.from(endings.values());

    if (outcomes.some(({ end }) => end !== 'keep')) {
      // Others may have changed much since the press was kept.
      if (!isWaitedFor || isElsewhere(press, endings)) kept.isOld = true;
      await settle(item, endings, kept);
      failedRounds = 0;
    }
    tell(press, endings, kept);

    for (const action of press.actions) {
      if ((endings.get(action.entryId)?.end ?? 'keep') === 'keep') heldBack.add(action);
    }
    const failures = outcomes.flatMap((ending) => (ending.end === 'keep' ? ending.failure : []));
    if (!failures.includes('unreachable')) {
      if (outcomes.length > 0) switchNetworkStateTo('online');
    } else if (press.pressId !== obstacle || (await isKnownToBeOffline())) {
      // If only the answer to this press can't be read, the next round goes on past it.
      obstacle = press.pressId;
      throw new RoundEndedError();
    }
    if (failures.length > 0) {
      putBack.add(press.pressId);
      troubles += 1;
    }
    // Finished changes have been struck off already, in one write with what follows from them.
    return outcomes.some(isRefused) ? 'refused' : 'keep';
  });
  return troubles < MOST_TROUBLES;
}

async function sendRound(kept: KeptLists): Promise<void> {
  const putBackBefore = Array.from(putBack);
  const isThrough = await sendOthers(kept);
  if (!isThrough || putBackBefore.length === 0) return;
  for (const pressId of putBackBefore) putBack.delete(pressId);
  await sendOthers(kept);
}

function tryAgainLater(): void {
  stopWaiting?.();
  failedRounds += 1;
  stopWaiting = askAgainLater(failedRounds, () => {
    stopWaiting = undefined;
    void sendAtNewChance();
  });
}

async function runRound(): Promise<KeptLists | undefined> {
  upcoming = undefined;
  const isWorthTrying = isNewChance || isOnline();
  isNewChance = false;
  // There are no lists if nobody is signed in, or if a new person's own round is about to start.
  const kept = await getKeptLists().catch(() => undefined);
  if (!kept || kept.presses.length === 0) return kept;
  if (!isWorthTrying) {
    if (!stopWaiting) tryAgainLater();
    return kept;
  }

  await sendRound(kept).catch((error: unknown) => {
    if (error instanceof RoundEndedError) switchNetworkStateTo('offline');
    else log.error(`A round has failed: ${describeError(error)}`);
    tellAllWhoWait();
  });
  if (kept.presses.length > 0) tryAgainLater();
  return kept;
}

/** Sends the current person's changes, unless the service was out of reach a moment ago. */
export async function sendWaiting(): Promise<void> {
  // A round that hasn't begun yet will find every change.
  upcoming ??= nextRound(runRound);
  const kept = await upcoming;
  if (!kept?.isOld || (kept.presses.length > 0 && !isOnline())) return;
  await refresh(kept).catch((error: unknown) =>
    log.warn(`The lists stay as they were: ${describeError(error)}`),
  );
}

/**
 * Sends the waiting changes, and reads the lists again if they are from before the network went.
 */
export function sendAtNewChance(): Promise<void> {
  isNewChance = true;
  void sendErrands();
  return sendWaiting();
}

export function keepSendingChanges(): void {
  function send() {
    failedRounds = 0;
    void sendAtNewChance();
  }

  send();
  subscribeToPersonChange(send);
  LogoutListener.registerLastRound(sendAtNewChance);
  onInternetReachable(send);
  onAppStateChange(() => isAppActive() && send());
}
