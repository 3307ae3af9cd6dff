import { DateTime } from 'luxon';

import { subscribe } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { createPersonMemory } from '#platform/authentication';
import { getLabDomain } from '#programs/base';

import { chooseResultsCards, LISTENER_NAME, type ResultsFeedCard } from './cards';
import { selectResultsCards } from './selectResultsCards';

const describe = (cards: readonly ResultsFeedCard[]) => cards.map(({ key }) => key).join();

/** What home shows of these cards. Undefined until home has asked for them. */
const memory = createPersonMemory<{ loadsUnderWay: number; shown?: string }>(() => ({
  loadsUnderWay: 0,
}));
let stopListening: (() => void) | undefined;

function lookForNews(): void {
  const home = memory.get();
  const labDomain = getLabDomain();
  // Cards that are loading will include the change.
  if (home.shown === undefined || home.loadsUnderWay > 0) return;
  if (!labDomain.completedUserExperimentWrappers) return;

  const present = describe(chooseResultsCards(selectResultsCards(labDomain), DateTime.now()));
  if (present === home.shown) return;
  home.shown = present;
  requestFeedReload({ domain: LISTENER_NAME });
}

/** Loads the cards for home. Results that come after this has ended or failed count as news. */
export async function loadForHome(
  load: () => Promise<ResultsFeedCard[]>,
): Promise<ResultsFeedCard[]> {
  stopListening?.();
  stopListening = subscribe(lookForNews);

  const home = memory.get();
  home.shown ??= describe([]);
  home.loadsUnderWay += 1;
  try {
    const cards = await load();
    home.shown = describe(cards);
    return cards;
  } finally {
    home.loadsUnderWay -= 1;
  }
}
