import { DateTime } from 'luxon';
import * as v from 'valibot';

import type { LoadedCard } from '#home/contract';
import { Domain } from '#platform/catalog';

/** In the feed's logs, and for a reload. */
export const LISTENER_NAME = 'discover';

/** With a program's instance id behind it, the key of its card. */
export const resultCardKey = 'pct://labs/ResultsCard';
export const whatsNewRecipesCardKey = 'pct://labs/whatsNewRecipesCard';
export const whatsNewBookmarksCardKey = 'pct://labs/whatsNewBookmarksCard';

export const ResultsCardData = v.object({
  experimentDomain: v.enum(Domain),
  experimentTitle: v.string(),
  /** A program may have no picture. */
  imageSrc: v.optional(v.string()),
  userExperimentInstance: v.object({
    experimentInstanceId: v.string(),
    /** In epoch milliseconds. */
    completedAt: v.number(),
  }),
});
export type ResultsCardData = v.InferOutput<typeof ResultsCardData>;

export type ResultsFeedCard = LoadedCard<ResultsCardData>;

export function createResultsCard(data: ResultsCardData): ResultsFeedCard {
  const { experimentInstanceId, completedAt } = data.userExperimentInstance;
  return {
    key: `${resultCardKey}/${experimentInstanceId}`,
    slotLayoutMetadata: { date: DateTime.fromMillis(completedAt) },
    data,
  };
}

const WINDOW_HOURS = 48;

/** Those of programs that have ended between the two, both included. */
export const chooseResultsCards = (
  cards: readonly ResultsFeedCard[],
  windowEnd: DateTime,
  windowStart: DateTime = DateTime.now().minus({ hours: WINDOW_HOURS }),
): ResultsFeedCard[] =>
  cards.filter(({ data }) => {
    const { completedAt } = data.userExperimentInstance;
    return windowStart.toMillis() <= completedAt && completedAt <= windowEnd.toMillis();
  });
