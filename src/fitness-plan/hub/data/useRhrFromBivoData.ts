import type { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import {
  BivoData,
  interimExtractFeatureAttributeValueOrNull,
  useMidnightRolloverLocalDateRefresh,
} from '#biometrics/data';
import { momentFromDate, momentToLocalDate } from '#fitness-plan/base';
import { lastHeartRate } from '#fitness-plan/metrics';
import { subscribeToPersonChange } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createRelativeTimeDay } from '#platform/relative-time';

import type { HeroMetricData, HeroMetricResult } from './heroMetrics';

interface Search {
  firstDay: DateTime;
  direction: 'backward' | 'forward';
  maxDaysToMove: number;
}

/** Goes back day by day until one has a heart rate, and follows that day until it's stopped. */
function search(
  { firstDay, direction, maxDaysToMove }: Search,
  tell: (result: HeroMetricResult) => void,
): () => void {
  const step = direction === 'backward' ? -1 : 1;
  let followed = 0;
  let stopFollowing = () => {};

  function follow(daysMoved: number) {
    stopFollowing();
    followed = daysMoved;
    const date = firstDay.plus({ days: daysMoved * step });

    stopFollowing = BivoData.activityData.summaryData.addListener(
      createRelativeTimeDay(date),
      ({ type, data }) => {
        if (followed !== daysMoved) return;
        const measured = interimExtractFeatureAttributeValueOrNull(
          data?.biometrics.RestingHeartRate,
        );
        if (type !== 'Success' || measured) {
          tell({ status: type, data: measured ? { value: measured.value, date } : undefined });
        } else if (daysMoved < maxDaysToMove) {
          // The first state may arrive before `follow` returns the function that stops it, so the
          // next day waits.
          queueMicrotask(() => {
            if (followed === daysMoved) follow(daysMoved + 1);
          });
        } else {
          tell({ status: 'Success' });
        }
      },
    );
  }

  follow(0);
  return () => {
    followed = -1;
    stopFollowing();
  };
}

interface RhrOptions extends Partial<Omit<Search, 'firstDay'>> {
  /** The day to start from, which is yesterday by default. */
  initialDate?: DateTime;
}

/** The newest resting heart rate, and the day on which it was measured. */
export function useRhrFromBivoData({
  maxDaysToMove = 30,
  direction = 'backward',
  initialDate,
}: RhrOptions = {}): HeroMetricResult {
  const today = useMidnightRolloverLocalDateRefresh();
  const firstDay = momentToLocalDate(initialDate ?? today.minus({ days: 1 }));
  const [result, setResult] = useState<HeroMetricResult>({ status: 'Loading' });

  useEffect(() => {
    const begin = () =>
      search({ firstDay: momentFromDate(firstDay), direction, maxDaysToMove }, (next) =>
        // The last heart rate stays while the day is reloaded, and after a failure.
        setResult((last) =>
          next.status === 'Success' ? next : { status: next.status, data: last.data },
        ),
      );
    let stop = begin();
    const stopFollowingPerson = subscribeToPersonChange(() => {
      stop();
      setResult({ status: 'Loading' });
      stop = begin();
    });
    return () => {
      stop();
      stopFollowingPerson();
    };
  }, [firstDay, direction, maxDaysToMove]);

  return result;
}

async function recallFigure(): Promise<HeroMetricData | undefined> {
  const last = await lastHeartRate.open().recall();
  return last && { value: last.value, date: momentFromDate(last.day) };
}

/**
 * The newest resting heart rate. Until it's known, and without a network, it's the last one that
 * the phone has stored.
 */
export function useNewestRestingHeartRate(): HeroMetricResult {
  const { status, data } = useRhrFromBivoData();
  const { value: recalled } = useAsyncLoader(recallFigure);
  const value = data?.value;
  const day = data && momentToLocalDate(data.date);

  useEffect(() => {
    if (value !== undefined && day !== undefined) void lastHeartRate.open().keep({ value, day });
  }, [value, day]);

  return { status, data: status === 'Success' ? data : (data ?? recalled) };
}
