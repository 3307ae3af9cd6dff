/*
 * Carries one change through a dialogue with the list service. `firstStep` and `nextStep` decide
 * what to ask, `askService` puts the question and shapes the result as an answer, and the loop
 * ends at the first step without an `ask`. Its progress is held in local variables, so several
 * changes can be sent side by side.
 */
import { createLogger, describeError } from '#platform/utilities';
import type { ListService } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import type { OfflineAction } from './Press';
import type { MergeAmount } from './PressedChange';
import { firstStep, nextStep, type Answer, type Ending, type Question } from './steps';

const log = createLogger('ShoppingListQueue');

/** Limits the requests for one change, as somebody else may change the item again and again. */
const MOST_QUESTIONS = 12;

interface Circumstances {
  service: ListService;
  personId: string;
  /** Whether the person still waits to hear what becomes of the change. */
  isAwaited: () => boolean;
  mergeAmount: MergeAmount;
}

async function askService(
  { entryId, listId }: OfflineAction,
  question: Question,
  { service, personId }: Circumstances,
): Promise<Answer> {
  switch (question.ask) {
    case 'add':
      return { done: await service.addListItem(question.value, listId, entryId, personId) };
    case 'update': {
      // `ask` stays out of the request. A `listId` in the question overrides the change's own,
      // since it is spread later.
      const { ask: _ask, ...change } = question;
      return { done: await service.updateListItem({ listId, entryId, ...change }, personId) };
    }
    case 'delete': {
      const { id, version } = question;
      await service.deleteListItem({ listId, id, version, entryId }, personId);
      return { done: undefined };
    }
    case 'readItem':
      return { item: await service.getListItem(listId, question.id, personId) };
    case 'readList': {
      // A list missing from the answer counts as a failure, which `nextStep` then treats as
      // refused.
      const list = (await service.getListItems(undefined, personId)).get(listId);
      return list ? { items: list.listItems } : { failure: 'gone' };
    }
  }
}

/** Has the service do one change, and tells what came of it. It never rejects. */
export async function sendAction(
  action: OfflineAction,
  circumstances: Circumstances,
): Promise<Ending> {
  let step = firstStep(action);

  for (let asked = 0; 'ask' in step; asked += 1) {
    if (asked === MOST_QUESTIONS) return { end: 'keep', failure: 'unavailable' };
    // Failures become answers that `nextStep` can react to: an edit without `added` that meets
    // `otherVersion` leads to `readItem`, then to an update with the version just read.
    const answer = await askService(action, step, circumstances).catch((error: unknown): Answer => {
      if (error instanceof ListServiceError) return { failure: error.kind };
      log.error(`A change was not sent: ${describeError(error)}`);
      return { failure: 'unavailable' };
    });
    // `isAwaited` is called anew after each answer, as the person may stop waiting during a
    // request.
    step = nextStep(action, step, answer, {
      isAwaited: circumstances.isAwaited(),
      mergeAmount: circumstances.mergeAmount,
    });
  }
  return step;
}
