import { homePageMetrics, type CardSetType } from '#home/feed';

const FIRST_CARD_TIMERS: readonly (readonly [CardSetType, string])[] = [
  ['dynamic', 'FirstDynamicFeedCardRenderedLatency'],
  ['static', 'FirstStaticFeedCardRenderedLatency'],
];

const { startLatencyTimer, clearLatencyStartEvent, stopTimerAndRecordForegroundOnlyLatency } =
  homePageMetrics;

/** Starts the timers again if they run already. */
export function startFirstCardTimers(): void {
  for (const [, timer] of FIRST_CARD_TIMERS) startLatencyTimer(timer);
}

/** Stops the timers of those sets that have a card in the feed. */
export function stopFirstCardTimers(shown: Record<CardSetType, readonly string[]>): void {
  for (const [type, timer] of FIRST_CARD_TIMERS) {
    if (shown[type].length > 0) stopTimerAndRecordForegroundOnlyLatency(timer);
  }
}

export function clearFirstCardTimers(): void {
  for (const [, timer] of FIRST_CARD_TIMERS) clearLatencyStartEvent(timer);
}

/**
 * Stops the timer of a deal. The feed's manager starts one for the cards above the fold and one for
 * those below, whenever it asks the domains.
 */
export function stopDealTimer(fold: 'AboveTheFold' | 'BelowTheFold'): void {
  stopTimerAndRecordForegroundOnlyLatency(`${fold}CardDealtLatency`);
}
