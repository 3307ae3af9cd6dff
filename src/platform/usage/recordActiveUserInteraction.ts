/*
 * Counts active use by day, week and month, each through a debounce whose state is stored, so that
 * periods outlast a restart. The daily counter also keeps a running total of active days in
 * storage and reports it with the day's count.
 */
import { createMetrics } from '#platform/metrics';
import {
  ONE_DAY_MS,
  ONE_WEEK_MS,
  persistentDebounce,
  RivuzePersistentStorage,
} from '#platform/utilities';

const ACTIVE_DAY_COUNT_KEY = 'RivuzePlatform-activeDayCount';

const { recordCounter } = createMetrics({
  serviceName: 'InteractionTracking',
  metrics: {
    ActiveAppInstance: [
      'DailyActiveCounter',
      'WeeklyActiveCounter',
      'MonthlyActiveCounter',
      'DaysActive',
    ],
  },
} as const);

async function countActiveDay() {
  // Text that is no number gives NaN, which counts as 0, so the total begins again at 1.
  const stored = Number(await RivuzePersistentStorage.getItem(ACTIVE_DAY_COUNT_KEY));
  const daysActive = (Number.isFinite(stored) ? stored : 0) + 1;
  // The total is stored before anything is recorded, so a failing write leaves no metric behind.
  await RivuzePersistentStorage.setItem(ACTIVE_DAY_COUNT_KEY, String(daysActive));

  recordCounter('ActiveAppInstance', 'DaysActive', daysActive);
  recordCounter('ActiveAppInstance', 'DailyActiveCounter', 1);
}

const counters = [
  persistentDebounce(countActiveDay, ONE_DAY_MS, 'RivuzePlatform-dailyActiveInteraction'),
  persistentDebounce(
    () => recordCounter('ActiveAppInstance', 'WeeklyActiveCounter', 1),
    ONE_WEEK_MS,
    'RivuzePlatform-weeklyActiveInteraction',
  ),
  persistentDebounce(
    () => recordCounter('ActiveAppInstance', 'MonthlyActiveCounter', 1),
    30 * ONE_DAY_MS,
    'RivuzePlatform-monthlyActiveInteraction',
  ),
];

/** Counts daily, weekly and monthly use. Each period begins with the last use that it counted. */
export async function recordActiveUserInteraction(): Promise<void> {
  // The counters run one after another, and a rejection skips those that follow until the next
  // call.
  for (const count of counters) await count();
}
