import { DateTime } from 'luxon';

import { subscribe } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { getLabDomain } from '#programs/base';

import { LISTENER_NAME, type ResultsFeedCard } from './cards';
import { selectResultsCards } from './selectResultsCards';

const describe = (cards: readonly ResultsFeedCard[]) => cards.map(({ key }) => key).join();

let isListening = false;
let loadsUnderWay = 0;
/** The results that home has cards for. */
let shown = describe([]);

function lookForNews(): void {
  const labDomain = getLabDomain();
  // The cards that are loading will have them.
  if (loadsUnderWay > 0 || !labDomain.completedUserExperimentWrappers) return;

  const present = describe(selectResultsCards(labDomain, DateTime.now()));
  if (present === shown) return;
  shown = present;
  requestFeedReload({ domain: LISTENER_NAME });
}

/** A program may end, or be found to have ended, while nobody asks for home's cards. */
export function reloadOnNewResults(): void {
  if (isListening) return;
  isListening = true;
  subscribe(lookForNews);
}

/** Home gets what this loads. What comes after it has failed is news. */
export async function loadForHome(
  load: () => Promise<ResultsFeedCard[]>,
): Promise<ResultsFeedCard[]> {
  loadsUnderWay += 1;
  try {
    const cards = await load();
    shown = describe(cards);
    return cards;
  } finally {
    loadsUnderWay -= 1;
  }
}
