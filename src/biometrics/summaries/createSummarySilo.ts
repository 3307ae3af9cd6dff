import { Subject } from 'rxjs';

import { createPersonMemory, removePersonRecords } from '#platform/authentication';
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

import { createRequestMetrics } from './createRequestMetrics';
import type { PeriodRequest } from './definePeriod';

interface LastKnown<Summary> {
  summary?: Summary;
  /** Never rejects. */
  reading: Promise<void>;
}

interface SummaryRequest {
  relativeTime: RelativeTime;
}

/** The very object that screens have already, if nothing has changed: so nothing is drawn again. */
function preferKnown<Summary>(known: Summary | null, loaded: Summary): Summary {
  return known !== null && JSON.stringify(known) === JSON.stringify(loaded) ? known : loaded;
}

/** Once a day is over, what was known of it so far is nothing that is known of the whole. */
const describeNow = (period: RelativeTime) =>
  `${printRelativeTime(period)}${relativeTimeContainsNow(period) ? ' so far' : ''}`;

/** A period that is running is kept until midnight, a past one for good. */
export function createSummarySilo<Summary>(
  domain: string,
  requests: Record<'D' | 'W' | 'M', PeriodRequest<Summary>>,
  yearError: string,
  invalidationMetrics: MetricRecorder,
) {
  const siloName = `${domain}Summary`;
  const metrics = createRequestMetrics(siloName);
  /** What the present person's figures were asked for in this run, by the printed period. */
  const loaded = createPersonMemory(() => new Map<string, RelativeTime>());
  /** What an earlier run was told: shown until the service has answered. */
  const lastKnown = createPersonMemory(() => new Map<string, LastKnown<Summary>>());
  const remembered = new Subject<void>();
  const recallNow = (period: RelativeTime) => lastKnown.get().get(describeNow(period));
  function remember(period: RelativeTime) {
    const ofPerson = lastKnown.get();
    const key = describeNow(period);
    return (reading: Promise<Summary | undefined>) => {
      const entry: LastKnown<Summary> = {
        ...ofPerson.get(key),
        reading: reading.then((summary) => {
          if (summary === undefined) return;
          entry.summary = summary;
          remembered.next();
        }),
      };
      ofPerson.set(key, entry);
    };
  }

  const silo: DataSilo<SummaryRequest, Summary> = createDataSilo<SummaryRequest, Summary>(
    {
      buildKey: ({ relativeTime }) => `${siloName}-${printRelativeTime(relativeTime)}`,

      async loadData({ relativeTime }, { fetchPolicy }) {
        const { granularity } = relativeTime;
        if (granularity === 'Y') return createRivuzeDataSourceError(new Error(yearError));

        const ofPerson = loaded.get().set(printRelativeTime(relativeTime), relativeTime);
        const isWanted = () => loaded.get() === ofPerson;
        const isFirst = silo.getCachedData({ relativeTime }) === null;
        const options = { domain, metrics, fetchPolicy, isWanted };
        const result = await requests[granularity](relativeTime, {
          ...options,
          remember: isFirst ? remember(relativeTime) : null,
        });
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
      of: (period: RelativeTime) => recallNow(period)?.summary ?? null,
      /** Once the phone has found out, which a load of the period begins with. */
      async read(period: RelativeTime): Promise<Summary | null> {
        silo.preload({ relativeTime: period });
        await recallNow(period)?.reading;
        return recallNow(period)?.summary ?? null;
      },
      subscribe(redraw: () => void) {
        const subscription = remembered.subscribe(redraw);
        return () => subscription.unsubscribe();
      },
    },

    /** Passes over what was never loaded: after a long time that is hundreds, and each is measured. */
    async invalidate(periods: readonly RelativeTime[]): Promise<void> {
      await Promise.all(
        periods
          .filter((period) => loaded.get().has(printRelativeTime(period)))
          .map((relativeTime) => silo.invalidate({ relativeTime })),
      );
    },

    async forgetFigures(): Promise<void> {
      // In this order: what pages load again mustn't find the old records.
      const removal = removePersonRecords(siloName);
      lastKnown.clear();
      loaded.clear();
      silo.clearCache();
      await removal;
    },
  };
}

export type SummarySilo<Summary> = ReturnType<typeof createSummarySilo<Summary>>;
