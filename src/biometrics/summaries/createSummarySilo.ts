import { Subject } from 'rxjs';

import { createPersonMemory } from '#platform/authentication';
import type { MetricRecorder } from '#platform/metrics';
import {
  printRelativeTime,
  relativeTimeContainsNow,
  type RelativeTime,
} from '#platform/relative-time';
import {
  createDataSilo,
  createDataSiloMetricsListener,
  createRivuzeDataSourceError,
  type DataSilo,
} from '#platform/silo';
import { createLogger, describeError } from '#platform/utilities';

import { createRequestMetrics } from './createRequestMetrics';
import type { PeriodKind } from './definePeriod';

interface LastKnown<Summary> {
  summary?: Summary;
  /** Resolves when the phone's copy has been read. Never rejects. */
  reading: Promise<void>;
}

interface SummaryRequest {
  relativeTime: RelativeTime;
}

const log = createLogger('HealthSummaries');

/**
 * Gives the object that screens already have if nothing has changed, so that nothing is redrawn.
 */
function preferKnown<Summary>(known: Summary | null, loaded: Summary): Summary {
  return known !== null && JSON.stringify(known) === JSON.stringify(loaded) ? known : loaded;
}

/**
 * What was known of a day while it ran isn't what is known of the whole day, so the two have
 * different names.
 */
const describeNow = (period: RelativeTime) =>
  `${printRelativeTime(period)}${relativeTimeContainsNow(period) ? ' so far' : ''}`;

/** A present period is kept until midnight, a past one for good. */
export function createSummarySilo<Summary>(
  domain: string,
  kinds: Record<'D' | 'W' | 'M', PeriodKind<Summary>>,
  yearError: string,
  invalidationMetrics: MetricRecorder,
) {
  const siloName = `${domain}Summary`;
  const metrics = createRequestMetrics(siloName);
  const requests = new Map<string, ReturnType<PeriodKind<Summary>>>(
    (['D', 'W', 'M'] as const).map((each) => [each, kinds[each](domain, each, metrics)]),
  );
  /** The periods that were loaded for the present person in this run, by their printed names. */
  const loaded = createPersonMemory(() => new Map<string, RelativeTime>());

  /** What an earlier run was told. It shows until the service has answered. */
  const lastKnown = createPersonMemory(() => new Map<string, LastKnown<Summary>>());
  const remembered = new Subject<void>();

  /** Reads the phone's copy of a period, once. */
  function recall(period: RelativeTime): LastKnown<Summary> {
    const ofPerson = lastKnown.get();
    const key = describeNow(period);
    const before = ofPerson.get(key);
    if (before) return before;

    async function read() {
      try {
        entry.summary = await requests.get(period.granularity)?.recall(period);
        if (entry.summary) remembered.next();
      } catch (error) {
        // The next load may be able to read it.
        ofPerson.delete(key);
        log.warn(`What was last told of ${key} is out of reach: ${describeError(error)}`);
      }
    }
    const entry: LastKnown<Summary> = { reading: Promise.resolve().then(read) };
    ofPerson.set(key, entry);
    return entry;
  }

  const silo: DataSilo<SummaryRequest, Summary> = createDataSilo<SummaryRequest, Summary>(
    {
      buildKey: ({ relativeTime }) => `${siloName}-${printRelativeTime(relativeTime)}`,

      async loadData({ relativeTime }, { fetchPolicy }) {
        const request = requests.get(relativeTime.granularity);
        if (!request) return createRivuzeDataSourceError(new Error(yearError));

        const ofPerson = loaded.get().set(printRelativeTime(relativeTime), relativeTime);
        const isWanted = () => loaded.get() === ofPerson;
        // Read before asking, or the new answer would be taken for the old one.
        recall(relativeTime);
        const result = await request.load(relativeTime, fetchPolicy, isWanted);
        if (result.type === 'Error') return result;
        return { ...result, data: preferKnown(silo.getCachedData({ relativeTime }), result.data) };
      },
    },
    'DataSiloInvalidation',
    invalidationMetrics,
  );
  silo.addEventListener(createDataSiloMetricsListener(siloName));

  return {
    silo,
    loaded,
    lastKnown: {
      of: (period: RelativeTime) => lastKnown.get().get(describeNow(period))?.summary ?? null,
      async read(period: RelativeTime): Promise<Summary | null> {
        const entry = recall(period);
        await entry.reading;
        return entry.summary ?? null;
      },
      subscribe(redraw: () => void) {
        const subscription = remembered.subscribe(redraw);
        return () => subscription.unsubscribe();
      },
    },

    /**
     * Skips periods that were never loaded. After a long time there are hundreds, and each would be
     * measured.
     */
    async invalidate(periods: readonly RelativeTime[]): Promise<void> {
      await Promise.all(
        periods
          .filter((period) => loaded.get().has(printRelativeTime(period)))
          .map((relativeTime) => silo.invalidate({ relativeTime })),
      );
    },

    async forgetFigures(): Promise<void> {
      // The records are removed first, so that pages which load again don't find them.
      const removal = Promise.all([...requests.values()].map(({ forget }) => forget()));
      lastKnown.clear();
      loaded.clear();
      silo.clearCache();
      await removal;
    },
  };
}

export type SummarySilo<Summary> = ReturnType<typeof createSummarySilo<Summary>>;
