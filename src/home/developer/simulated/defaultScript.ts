/*
 * Plays a full day of simulated cards, where several cards arrive in steps after a load begins and
 * the others are handed to `atOnce`. `DELAYS_MS` holds the timetable, and `arrive` turns a list of
 * its entries into an async generator that waits, builds a batch and yields it. The card builders
 * come from the two fake modules, so only timing and load counting are decided here. The walk is
 * the one card that raises `run.loadCount`.
 */
import { DateTime } from 'luxon';

import type { LoadedCard } from '#home/contract';
import { sleep } from '#platform/utilities';

import { atOnce, type Script } from './createProvider';
import * as news from './fakeNews';
import * as promotions from './fakePromotions';

/**
 * Delays are counted from the start of a load. `delayedBody1` misses the feed's time-out, and is
 * given up.
 */
const DELAYS_MS = {
  sleepLoading: 3000,
  sleep: 8000,
  walk1: 10_000,
  walk2: 2000,
  conversations1: 4000,
  conversations2: 10_000,
  delayedBody1: 16_000,
  body1: 2500,
  body2: 3500,
  lab: 3000,
  lab2: 4000,
  activity_edu: 500,
};

type Arrival = [delay: keyof typeof DELAYS_MS, build: () => readonly LoadedCard[]];

/**
 * Delays are measured from the start, so each step sleeps only for the difference: the walk waits
 * 2000 ms, then 10,000 - 2000 = 8000 ms. Arrivals must therefore be listed from early to late.
 * `build` runs after its wait, which dates the two sleep reports at the moment they arrive.
 */
async function* arrive(...arrivals: Arrival[]) {
  let waitedMs = 0;
  for (const [delay, build] of arrivals) {
    await sleep(DELAYS_MS[delay] - waitedMs);
    waitedMs = DELAYS_MS[delay];
    yield build();
  }
}

/** A full day: cards of every family, early and late. */
export const defaultScript: Script = {
  tiles: 'default',
  cards: {
    // This is a plain method, not a generator, so the count goes up as soon as it is called,
    // before the first batch is pulled from `arrive`.
    walk(run) {
      run.loadCount += 1;
      return arrive(
        ['walk2', news.getSecondWalkSummaryFeedCardData],
        ['walk1', news.getFirstWalkSummaryFeedCardData],
      );
    },
    sleep: () =>
      arrive(
        ['sleepLoading', () => news.getLoadingSleepFeedCardData(DateTime.now())],
        ['sleep', () => news.getSleepFeedCardData(DateTime.now())],
      ),
    conversations: () =>
      arrive(
        ['conversations1', news.getFirstConversationsCardData],
        ['conversations2', news.getSecondConversationsCardData],
      ),
    scanResults: () =>
      arrive(
        ['body1', news.getFirstBodyScanResultsCardData],
        ['body2', news.getSecondBodyScanResultsCardData],
      ),
    delayedScanResults: () => arrive(['delayedBody1', news.getDelayedBodyScanResultsCardData]),
    labReminder: () => arrive(['lab', news.getLabReminderCardData]),
    carousel: () => arrive(['lab2', promotions.getLabContentCarouselData]),
    activityEducation: () => arrive(['activity_edu', promotions.getActivityEducationCardsData]),
    upcomingScan: atOnce(news.getUpcomingScanCardData),
    movementReminder: atOnce(news.getMovementReminderCardData),
    tonePromo: atOnce(promotions.getTonePromoCard),
    labPromo: atOnce(promotions.getLabPromoCardData),
    bodyFtue: atOnce(promotions.getBodyFtueCardData),
    discovery: atOnce(promotions.getSayraDiscoveryCardData),
    scheduled: atOnce(() => [
      ...promotions.getScheduledCardDataNoDescription(),
      ...promotions.getScheduledCardDataWithDescription(),
    ]),
    guaranteed: atOnce(promotions.getGuaranteedScheduledCardData),
    experimental: atOnce(promotions.getExperimentalCardData),
  },
};
