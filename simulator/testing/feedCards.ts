import { DateTime } from 'luxon';

import type { CardBatches, PresentableDataRequest } from '#home/contract';

/** The request with which home asks a domain's listener at a start. */
export const feedRequest: PresentableDataRequest = {
  origin: 'initialize',
  requestId: 1,
  cacheTimeoutMs: 500,
  aboveTheFoldTimeoutMs: 5000,
  belowTheFoldTimeoutMs: 12_000,
  requestStartDateTime: DateTime.now().startOf('day'),
  requestEndDateTime: DateTime.now(),
};

/** All cards that a listener gives until its end. */
export async function gatherCards<Card>(batches: CardBatches<Card>): Promise<Card[]> {
  const cards: Card[] = [];
  for await (const batch of batches) cards.push(...(batch ?? []));
  return cards;
}
