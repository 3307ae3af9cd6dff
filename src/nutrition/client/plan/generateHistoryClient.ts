import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { createPersonStore } from '../createPersonStore';

export interface GenerateHistoryWeek {
  /** The first day that was planned, which needn't be a Monday. */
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
      /** Its plan no longer counts. Its first day does. */
      isCleared: v.optional(v.boolean()),
    }),
  ),
);

const toText = (date: DateTime): string => date.toISO() ?? DateTime.now().toISO();

/** A Monday stays one in another time zone. */
const toDate = (text: string): DateTime =>
  DateTime.fromISO(text, { setZone: true }).setZone('local', { keepLocalTime: true });

async function read() {
  const stored = await store.read();
  return (
    stored && {
      week: { startDate: toDate(stored.startDate), endDate: toDate(stored.endDate) },
      isCleared: stored.isCleared ?? false,
    }
  );
}

/** Which week was planned last for the current person. */
export const generateHistoryClient = {
  getMostRecentGeneratedWeek: decorateAsync(
    'getMostRecentGeneratedWeek',
    false,
  )(async (): Promise<GenerateHistoryWeek | null> => {
    const stored = await read();
    return stored && !stored.isCleared ? stored.week : null;
  }),
  setMostRecentGeneratedWeek: decorateAsync(
    'setMostRecentGeneratedWeek',
    false,
  )(({ startDate, endDate }: GenerateHistoryWeek) =>
    store.change(() => ({ startDate: toText(startDate), endDate: toText(endDate) })),
  ),
  /** Resolves when it is done: what follows relies on it. */
  clear: () => store.change((stored) => stored && { ...stored, isCleared: true }),
};

/** The first day that was ever planned of the week with this end, cleared or not. */
export async function getFirstPlannedDay(endDate: DateTime): Promise<DateTime | undefined> {
  const week = (await read())?.week;
  return week?.endDate.hasSame(endDate, 'day') ? week.startDate : undefined;
}

export const forgetHistory = store.forget;
