import { DateTime } from 'luxon';
import { firstValueFrom, Subscription, take, takeUntil, timer } from 'rxjs';

import { timeForSync, untilSyncEnds } from '#biometrics/data';
import {
  SlotLayoutLevel,
  type AnalyticsMetadata,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
} from '#home/contract';
import { isFirstDeviceSince } from '#home/device-onboarding';
import { loadFeedCardsAgain } from '#home/feed';
import { createRelativeTimeDay, type RelativeTime } from '#platform/relative-time';
import { isKnownToBeOffline, monotonicNow, TimeoutError } from '#platform/utilities';

import { SleepSummaryDataSilo, sleepSummaries } from '../../../data/summary';
import { DeviceResolver } from '../../../landing/figures';
import { LISTENER_NAME, SLEEP_CARD_KEY, type SleepCardData } from '../cards';
import { homeFeedMetricsRecorder as metrics } from '../metrics';
import { watchNight } from './watchNight';

const analyticsMetadata: AnalyticsMetadata = {
  objectName: 'SleepHomeFeedCard',
  objectType: 'CARD',
  isPressable: true,
};

export const SLEEP_CARD_LAYOUT = { level: SlotLayoutLevel.Critical, analyticsMetadata };

const SLEEP_CARD: LoadedCard<SleepCardData> = {
  key: SLEEP_CARD_KEY,
  data: { type: 'sleep' },
  slotLayoutMetadata: SLEEP_CARD_LAYOUT,
};

const STEPS = [
  'yieldSleepCardPreUISync',
  'yieldSleepCardComputing',
  'yieldSleepCardPostUISync',
] as const;

/**
 * The step by which the card can show something. Null if nothing is known when the sync has ended.
 */
async function waitForStep(
  request: PresentableDataRequest,
  today: RelativeTime,
): Promise<(typeof STEPS)[number] | null> {
  const start = monotonicNow();
  const watchFor = (ms: number) => watchNight(today).pipe(takeUntil(timer(ms)));
  const waitFor = (ms: number) => firstValueFrom(watchFor(ms), { defaultValue: null });

  const lastKnown = sleepSummaries.readLastKnown(today);
  const early = await waitFor(request.cacheTimeoutMs);
  if (early === 'processing') return 'yieldSleepCardComputing';
  // An answer that is known from an earlier run keeps the card's place, however slow the service
  // is.
  if (early ?? (await lastKnown)) return 'yieldSleepCardPreUISync';

  metrics.startLatencyTimer('yieldSleepCardWaitForUISyncLatency');
  let late = await untilSyncEnds(watchFor(timeForSync(request)));
  // The night of a bedside device needs no sync, only the service's answer.
  if (!late && !(await isKnownToBeOffline())) {
    late = await waitFor(Math.max(0, request.aboveTheFoldTimeoutMs - (monotonicNow() - start)));
  }
  metrics.stopTimerAndRecordForegroundOnlyLatency('yieldSleepCardWaitForUISyncLatency');
  if (late === 'summary') return 'yieldSleepCardPostUISync';
  return late && 'yieldSleepCardComputing';
}

/** Without a device, or with a first one since today, last night can't have been recorded. */
async function isNightOutOfReach(relativeTime: RelativeTime): Promise<boolean> {
  const summary =
    SleepSummaryDataSilo.getCachedData({ relativeTime }) ??
    sleepSummaries.getLastKnown(relativeTime);
  return (
    summary?.data.hasSummaryResponseData === false &&
    (!(await DeviceResolver.hasAnyDeviceType()) ||
      (await isFirstDeviceSince(DateTime.now().startOf('day'))))
  );
}

let news = new Subscription();

/** Loads the card again once the night is known: the service may take longer than the sync. */
function reloadOnceKnown(today: RelativeTime): void {
  news = watchNight(today)
    .pipe(take(1))
    .subscribe(() => loadFeedCardsAgain({ domain: LISTENER_NAME }));
}

export async function* loadSleepCard(request: PresentableDataRequest): CardBatches<LoadedCard> {
  news.unsubscribe();
  const today = createRelativeTimeDay(DateTime.now());
  for (const step of STEPS) metrics.startLatencyTimer(`${step}Latency`);

  const step = await waitForStep(request, today);
  metrics.recordCounter('yieldSleepCard', 'SuccessRate', step ? 1 : 0);
  if (!step) {
    reloadOnceKnown(today);
    throw new TimeoutError('Nothing is known of last night yet.');
  }
  metrics.recordCounter(step, 'Count', 1);
  metrics.stopTimerAndRecordForegroundOnlyLatency(`${step}Latency`);
  yield (await isNightOutOfReach(today)) ? [] : [SLEEP_CARD];
}
