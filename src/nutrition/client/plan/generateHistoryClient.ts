import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { createPersonStore } from '../createPersonStore';

export interface GenerateHistoryWeek {
  /** The first planned day, which needn't be a Monday. */
  startDate: DateTime;
  endDate: DateTime;
}

const { decorateAsync } = createMetrics({
  serviceName: 'GenerateHistoryClient',
  metrics: {
    getMostRecentGeneratedWeek: DECORATED_METRICS,
    setMostRecentGeneratedWeek: DECORATED_METRICS,
  },
});

const Time = v.pipe(
  v.string(),
  v.check((text) => DateTime.fromISO(text).isValid),
);

const store = createPersonStore(
  'GenerateHistoryMostRecentWeek',
  v.nullable(
    v.object({
      startDate: Time,
      endDate: Time,
      /** Whether the plan no longer counts. */
      isCleared: v.optional(v.boolean()),
      /** The start of the person's first menu. By default it's the start of this week's. */
      firstDate: v.optional(Time),
    }),
  ),
);

const toText = (date: DateTime): string => date.toISO() ?? DateTime.now().toISO();

/**
 * Reads a day from a text. The text's own zone is kept, so that a Monday stays one in another zone.
 */
const toDate = (text: string): DateTime =>
  DateTime.fromISO(text, { setZone: true }).setZone('default', { keepLocalTime: true });

/**
 * Remembers which week was planned last for the current person, and when their first menu began.
 */
export const generateHistoryClient = {
  getMostRecentGeneratedWeek: decorateAsync(
    'getMostRecentGeneratedWeek',
    false,
  )(async (): Promise<GenerateHistoryWeek | null> => {
    const stored = await store.read();
    if (!stored || stored.isCleared) return null;
    return { startDate: toDate(stored.startDate), endDate: toDate(stored.endDate) };
  }),
  setMostRecentGeneratedWeek: decorateAsync(
    'setMostRecentGeneratedWeek',
    false,
  )(({ startDate, endDate }: GenerateHistoryWeek) =>
    store.change((stored) => ({
      startDate: toText(startDate),
      endDate: toText(endDate),
      firstDate: stored?.firstDate ?? stored?.startDate ?? toText(startDate),
    })),
  ),
  /** Marks the plan as no longer valid. Callers have to wait until it resolves. */
  clear: () => store.change((stored) => stored && { ...stored, isCleared: true }),
  getFirstPlannedDay: async (): Promise<DateTime | undefined> => {
    const stored = await store.read();
    return stored ? toDate(stored.firstDate ?? stored.startDate) : undefined;
  },
};

export const forgetHistory = store.forget;
