import type { DateTime } from 'luxon';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { describeError, Log, TimeoutError, withTimeLimit } from '#platform/utilities';
import { decorateAsyncNoLatencyOnBackground, getLabDomain } from '#programs/base';
import { loadDao } from '#programs/data';

import { chooseResultsCards, type ResultsFeedCard } from './cards';
import { loadForHome } from './resultsOnHome';
import { selectResultsCards } from './selectResultsCards';

/**
 * The share of home's time limit for a card that may be used, so that a slow catalog doesn't hold
 * it up.
 */
const HOMEPAGE_TIMEOUT_MULTIPLIER = 0.8;

const DiscoverFeedMetrics = createMetrics({
  serviceName: 'DiscoverFeedDataLoad',
  metrics: { ResultsCardsReturned: ['Count'], ResultsCards: DECORATED_METRICS },
});

async function getCards(
  timeoutBaseMs: number,
  windowEnd: DateTime,
  windowStart?: DateTime,
): Promise<ResultsFeedCard[]> {
  try {
    // Data that comes too late still reaches the store, from where home gets it.
    await withTimeLimit(
      loadDao('feedResultsCards', 'completedProgramComponentsDao'),
      timeoutBaseMs * HOMEPAGE_TIMEOUT_MULTIPLIER,
      () => new TimeoutError('Timed out while waiting for results feed data load'),
    );
    const cards = chooseResultsCards(selectResultsCards(getLabDomain()), windowEnd, windowStart);
    DiscoverFeedMetrics.recordCounter('ResultsCardsReturned', 'Count', cards.length);
    return cards;
  } catch (error) {
    Log.error(
      CLOUD_LAB_TAG,
      `Encountered error when preparing results feed cards data: ${describeError(error)}`,
    );
    throw error;
  }
}

const getMeasuredCards = decorateAsyncNoLatencyOnBackground(
  DiscoverFeedMetrics,
  'ResultsCards',
)(getCards);

/**
 * Gives the cards of programs that have ended in the last two days, or in another given time.
 * Rejects if that isn't known, so that home keeps its present card.
 */
export const getResultsFeedCardsDataWithMetrics = (
  ...request: Parameters<typeof getCards>
): Promise<ResultsFeedCard[]> => loadForHome(() => getMeasuredCards(...request));
