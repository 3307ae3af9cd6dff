import type { DateTime } from 'luxon';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { describeError, Log, TimeoutError, withTimeLimit } from '#platform/utilities';
import { decorateAsyncNoLatencyOnBackground, getLabDomain } from '#programs/base';
import { loadDao } from '#programs/data';

import { chooseResultsCards, type ResultsFeedCard } from './cards';
import { loadForHome } from './resultsOnHome';
import { selectResultsCards } from './selectResultsCards';

/** Of the time that home gives a card: a slow catalog must not hold it up. */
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
    // What comes too late is in the store all the same, from where home gets it then.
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
 * The cards of the programs that have ended in the last two days, unless another time is given. It
 * rejects while that isn't known: a card that home has keeps its place then.
 */
export const getResultsFeedCardsDataWithMetrics = (
  ...request: Parameters<typeof getCards>
): Promise<ResultsFeedCard[]> => loadForHome(() => getMeasuredCards(...request));
