/*
 * Loads the card that celebrates this week's goal, in up to three batches. `loadGoalCard` first
 * yields what the phone already knows, then yields again after a running sync, and waits once more
 * if the week's summary is still unknown. Each batch comes from `createGoalCards`, which finds the
 * data, sets a watch for news and records metrics. Throughout, an empty list means that no card is
 * due, while undefined means that this isn't known yet.
 */
import { DateTime } from 'luxon';

import {
  activitySummaries,
  ActivitySummaryDataSilo,
  isCustomActivityWeeklyScoreGoalsEnabled,
  type ActivitySummarySchemaWeek,
} from '#activity/data';
import {
  getGoalFromPoints,
  interimExtractFeatureAttributeValueOrNull,
  isSyncRunning,
  timeForSync,
} from '#biometrics/data';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
} from '#home/contract';
import { createRelativeTimeWeek } from '#platform/relative-time';

import { describeForAnalytics, GOAL_CARD_KEY, type GoalCardData } from '../cards';
import { homeFeedMetricsRecorder as metrics, log } from '../metrics';
import { reloadOnNews } from '../reloadOnNews';
import { waitForCachedActivitySummaryData, waitForNextActivitySummaryData } from '../waits';
import {
  createNewActivityGoalRecord,
  getActivityGoalRecord,
  shouldShowActivityGoalCard,
} from './goalRecord';

/**
 * The week is worked out anew at each call, so a wait that starts after midnight on the last day
 * asks for the new week.
 */
const thisWeek = () => createRelativeTimeWeek(DateTime.now());

async function activitySummarySchemaWeekData(week: ActivitySummarySchemaWeek) {
  const isCustom = await isCustomActivityWeeklyScoreGoalsEnabled();
  const score = interimExtractFeatureAttributeValueOrNull(week.biometrics.ActivityScore);
  return {
    lastCompletedGoal: score?.getLastCompletedGoal(isCustom) ?? 0,
    weekScore: score?.getDisplayTotalPoints(true) ?? 0,
    weekScoreGoal: score?.getFirstOrCustomGoal(isCustom) ?? getGoalFromPoints(0),
  };
}

/** The data of the goal's card. Null when no card is due, and undefined when that isn't known. */
async function findGoalCardData(): Promise<GoalCardData | null | undefined> {
  const now = DateTime.now();
  const relativeTime = thisWeek();
  // The last known summary stands in when the silo has none; `loadGoalCard` has it read by
  // `waitForCachedActivitySummaryData` first.
  const week =
    ActivitySummaryDataSilo.getCachedData({ relativeTime }) ??
    activitySummaries.getLastKnown(relativeTime);
  if (week?.type !== 'W') {
    log.info(`Cached activity summary schema is null, time: ${now.toISO()}`);
    return undefined;
  }

  const stored = await getActivityGoalRecord();
  const { lastCompletedGoal, ...scores } = await activitySummarySchemaWeekData(week.data);
  const goalRecord = createNewActivityGoalRecord(lastCompletedGoal, now, stored);
  // A last goal of 0 means that none has been reached, so there is nothing to celebrate whatever
  // is stored.
  const isDue = lastCompletedGoal > 0 && shouldShowActivityGoalCard(stored, goalRecord);
  return isDue ? { type: 'goal', ...scores, goalRecord } : null;
}

/**
 * Joined into text, such as "150,150,172", the figures compare by value. Null and undefined pass
 * through unchanged, so a step from unknown to not due counts as news too.
 */
const figuresOf = (data: GoalCardData | null | undefined) =>
  data && [data.goalRecord.lastGoal, data.weekScoreGoal, data.weekScore].join();

async function createGoalCards(
  step: 'yieldGoalCardPreUISync' | 'yieldGoalCardPostUISync',
  hasSummary: boolean,
): Promise<LoadedCard<GoalCardData>[] | undefined> {
  metrics.startLatencyTimer(`${step}Latency`);
  const data = await findGoalCardData();
  // The watch is set even without a card, since later data may make one due.
  reloadOnNews(GOAL_CARD_KEY, async () => figuresOf(await findGoalCardData()) !== figuresOf(data));
  metrics.stopTimerAndRecordForegroundOnlyLatency(`${step}Latency`);
  metrics.recordCounter(step, 'SuccessRate', Number(hasSummary));
  metrics.recordCounter(step, 'Count', data ? 1 : 0);
  if (!data) return data === null ? [] : undefined;

  const analyticsMetadata = describeForAnalytics('ACTIVITY_GOAL_CARD');
  const slotLayoutMetadata = { level: SlotLayoutLevel.Critical, analyticsMetadata };
  return [{ key: GOAL_CARD_KEY, data, slotLayoutMetadata }];
}

export async function* loadGoalCard(request: PresentableDataRequest): CardBatches<LoadedCard> {
  const cached = await waitForCachedActivitySummaryData(thisWeek(), request.cacheTimeoutMs);
  let cards = await createGoalCards('yieldGoalCardPreUISync', cached !== null);
  yield cards;

  if (isSyncRunning()) {
    metrics.startLatencyTimer('yieldGoalCardWaitForUISyncLatency');
    const synced = await waitForNextActivitySummaryData(thisWeek(), timeForSync(request));
    metrics.stopTimerAndRecordForegroundOnlyLatency('yieldGoalCardWaitForUISyncLatency');
    cards = await createGoalCards('yieldGoalCardPostUISync', synced !== null);
    yield cards;
  }
  if (!cards) {
    // The service is slow, and the phone knows nothing of this week.
    await waitForCachedActivitySummaryData(thisWeek(), timeForSync(request));
    cards = await createGoalCards('yieldGoalCardPostUISync', true);
    yield cards;
  }
  // An empty list is truthy, so a week without a card due ends normally and only an unknown one
  // throws.
  if (!cards) throw new Error("There is no summary of this week, so the goal isn't known.");
}
