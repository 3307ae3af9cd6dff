import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { LoadedCard } from '#home/contract';
import { Domain } from '#platform/catalog';

/** The domain's name in the feed's logs, and for a reload. */
export const LISTENER_NAME = 'discover';

/** The beginning of a card's key. The program's instance id follows. */
export const resultCardKey = 'pct://labs/ResultsCard';
export const whatsNewRecipesCardKey = 'pct://labs/whatsNewRecipesCard';
export const whatsNewBookmarksCardKey = 'pct://labs/whatsNewBookmarksCard';

export const ResultsCardData = v.object({
  experimentDomain: v.enum(Domain),
  experimentTitle: v.string(),
  /** The picture's address. A program may have none. */
  imageSrc: v.optional(v.string()),
  userExperimentInstance: v.object({
    experimentInstanceId: v.string(),
    /** The end of the program, in epoch milliseconds. */
    completedAt: v.number(),
  }),
});
export type ResultsCardData = v.InferOutput<typeof ResultsCardData>;

export type ResultsFeedCard = LoadedCard<ResultsCardData>;

const WINDOW_HOURS = 48;

export function createResultsCard(data: ResultsCardData): ResultsFeedCard {
  const { experimentInstanceId, completedAt } = data.userExperimentInstance;
  const date = DateTime.fromMillis(completedAt);
  return {
    key: `${resultCardKey}/${experimentInstanceId}`,
    // Home also remembers the card while the catalog is out of reach, which may take days.
    slotLayoutMetadata: { date, expirationDate: date.plus({ hours: WINDOW_HOURS }) },
    data,
  };
}

/** Chooses the cards of programs that have ended between the two times, both included. */
export const chooseResultsCards = (
  cards: readonly ResultsFeedCard[],
  windowEnd: DateTime,
  windowStart: DateTime = DateTime.now().minus({ hours: WINDOW_HOURS }),
): ResultsFeedCard[] =>
  cards.filter(({ data }) => {
    const { completedAt } = data.userExperimentInstance;
    return windowStart.toMillis() <= completedAt && completedAt <= windowEnd.toMillis();
  });
