import type { DateTime } from 'luxon';

import type { AnalyticsMetadata } from './AnalyticsMetadata';

/** How urgent a card is. The numbers are those of the presentation service's levels. */
export const SlotLayoutLevel = { Low: 0, Medium: 1, High: 2, Critical: 3 } as const;
export type SlotLayoutLevel = (typeof SlotLayoutLevel)[keyof typeof SlotLayoutLevel];

/**
 * Where a card stands in its slot, and how it is counted. A loaded card's fields lie over those of
 * its registration, one by one.
 *
 * Cards are ordered by level, then priority, then date; a card without one comes last each time.
 */
export interface SlotLayoutMetadata {
  /** Critical cards come first. */
  level?: SlotLayoutLevel;
  /** Cards with a small number come first. */
  priority?: number;
  /** New cards come first. */
  date?: DateTime;

  /** The card isn't dealt on any later day than this one. */
  expirationDate?: DateTime;
  /** Of a domain's static cards with the same feature id, only one is dealt. */
  featureId?: string;
  /** Leaves the card out of the carousels and the hub's lists. */
  excludeCard?: boolean;

  /** Tells the cards of one registration apart in metrics and analytics. */
  instanceType?: string;
  analyticsMetadata?: AnalyticsMetadata;
  /** Switches the card's events by name: `{ IMPRESSION: false }`. */
  emitAnalytics?: Readonly<Record<string, boolean>>;
  /** Who logs the card's impressions: "feed-managed" leaves it to the feed. */
  impression?: string;
}
