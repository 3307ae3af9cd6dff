import { DateTime } from 'luxon';
import * as v from 'valibot';

import { subscribe } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { getLabDomain } from '#programs/base';

import {
  chooseResultsCards,
  createResultsCard,
  LISTENER_NAME,
  ResultsCardData,
  type ResultsFeedCard,
} from './cards';
import { selectResultsCards } from './selectResultsCards';

/** Home shows them at the next start before the programs are loaded. */
const record = createPersonRecord('lab-results-cards', v.array(ResultsCardData));

const describe = (cards: readonly ResultsFeedCard[]) => cards.map(({ key }) => key).join();
const NONE = describe([]);

const memory = createPersonMemory(() => ({ loadsUnderWay: 0, shown: NONE, stored: NONE }));
let isListening = false;

function lookForNews(): void {
  const home = memory.get();
  const labDomain = getLabDomain();
  // Cards that are loading will have them.
  if (home.loadsUnderWay > 0 || !labDomain.completedUserExperimentWrappers) return;

  const present = describe(chooseResultsCards(selectResultsCards(labDomain), DateTime.now()));
  if (present === home.shown) return;
  home.shown = present;
  requestFeedReload({ domain: LISTENER_NAME });
}

/** A program may end, or be found to have ended, while nobody asks for home's cards. */
export function reloadOnNewResults(): void {
  if (isListening) return;
  isListening = true;
  subscribe(lookForNews);
}

/** What home had last. */
export async function recallResults(windowEnd: DateTime): Promise<ResultsFeedCard[]> {
  const home = memory.get();
  const cards = ((await record.read()) ?? []).map(createResultsCard);
  home.stored = describe(cards);
  const recent = chooseResultsCards(cards, windowEnd);
  home.shown = describe(recent);
  return recent;
}

/** Home gets what this loads. What comes after it has failed is news. */
export async function loadForHome(
  load: () => Promise<ResultsFeedCard[]>,
): Promise<ResultsFeedCard[]> {
  const home = memory.get();
  home.loadsUnderWay += 1;
  try {
    const cards = await load();
    home.shown = describe(cards);
    if (home.stored !== home.shown && home === memory.get()) {
      home.stored = home.shown;
      void record.write(cards.map(({ data }) => data));
    }
    return cards;
  } finally {
    home.loadsUnderWay -= 1;
  }
}
