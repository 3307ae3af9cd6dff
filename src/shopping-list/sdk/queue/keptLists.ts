// What the phone knows of the current person's lists, in memory and written down.

import * as v from 'valibot';

import {
  AnswerDroppedError,
  Authentication,
  createPersonMemory,
  createPersonRecord,
} from '#platform/authentication';
import { clearForDeletion, createOutbox } from '#platform/outbox';
import { ShoppingLists, type AllLists } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import { resetStore, showLists } from '../store/actions';
import { getSdkStore } from '../store/store';
import { errands } from './errands';
import { reuseUnchanged, withChosenCategories, withPresses } from './items';
import { Press } from './Press';

/** Changes that wait for the service. They outlast their owner's sign-out. */
export const outbox = createOutbox({ name: 'shoppingListChanges', content: Press });

/** The phone's copy of the service's last answer. A sign-out deletes it. */
const copy = createPersonRecord('shoppingLists', v.nullable(ShoppingLists));

interface KnownLists {
  /** The service's last answer, with its answers to changes. None if it has never been reached. */
  answer: AllLists | undefined;
  presses: readonly Press[];
}

export interface KeptLists extends Readonly<KnownLists> {
  personId: string;
  /** The lists as the person sees them: the answer with all waiting changes on top. */
  readonly shown: AllLists;
  /** The answer may be out of date, and has to be asked for again. */
  isOld: boolean;
  /** How many presses the service has answered. */
  answered: number;
  isCurrent: () => boolean;
  /** Changes what is known, and shows it at once. */
  set: (known: Partial<KnownLists>) => void;
  /** Writes down the service's answer, for a start without a network. */
  writeAnswer: () => Promise<void>;
}

const memory = createPersonMemory<{ kept?: Promise<KeptLists> }>(() => ({}));
memory.onEmptied(() => getSdkStore().dispatch(resetStore()));

async function load(isCurrent: () => boolean): Promise<KeptLists> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) throw new ListServiceError('unauthorized', 'Nobody is signed in.');
  const [lists, { items }] = await Promise.all([copy.read(), outbox.read(personId)]);

  let known: KnownLists = {
    answer: lists ? new Map(lists.map((list) => [list.listInfo.listId, list])) : undefined,
    presses: items.map(({ content }) => content),
  };
  let shown: AllLists = new Map();

  function set(change: Partial<KnownLists>) {
    known = { ...known, ...change };
    const lists = withPresses(known.answer ?? new Map(), known.presses);
    shown = reuseUnchanged(withChosenCategories(lists), shown);
    if (isCurrent()) getSdkStore().dispatch(showLists(shown));
  }
  set({});

  return {
    personId,
    get answer() {
      return known.answer;
    },
    get presses() {
      return known.presses;
    },
    get shown() {
      return shown;
    },
    isOld: false,
    answered: 0,
    isCurrent,
    set,
    async writeAnswer() {
      // The record is that of the current person, who may be another by now.
      if (isCurrent() && known.answer) await copy.write(Array.from(known.answer.values()));
    },
  };
}

/** The current person's lists. After a change of person it's another object. */
export async function getKeptLists(): Promise<KeptLists> {
  const place = memory.get();
  const isCurrent = () => memory.get() === place;
  place.kept ??= load(isCurrent).catch((error: unknown) => {
    // The next call tries to load them again.
    delete place.kept;
    throw error;
  });

  const kept = await place.kept;
  if (isCurrent()) return kept;
  throw new AnswerDroppedError('Somebody else has signed in meanwhile.');
}

/** Part of a deletion of all data. */
export async function deleteKeptLists(): Promise<void> {
  await Promise.all([clearForDeletion(outbox), clearForDeletion(errands)]);
  // Memory is cleared first, so that no late answer is written down after all.
  memory.clear();
  await copy.write(null);
}
