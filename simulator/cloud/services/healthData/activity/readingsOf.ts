// What is known of a day: the history, and what a band has sent. Where both tell of the same minutes,
// they count once.

import type { DateTime } from 'luxon';

import { caloriesOf, epochsBetween, intensityOf, stepsOn, type Epoch } from '#simulator/people';

import type { Reading } from '../dataPoints';
import { hiddenIn } from '../history';
import { recordsOf } from '../recordStore';

interface LevelReading extends Reading {
  /** A member of `ActivityIntensityLevel`, which only durations have. */
  level?: unknown;
}

export type DayReadings = Record<'steps' | 'calories' | 'heartRates' | 'durations', LevelReading[]>;

function historyOn(personId: string, day: DateTime): Epoch[] {
  const until = stepsOn(personId, day).at(-1)?.end;
  if (until === undefined) return [];

  const isHidden = hiddenIn(personId);
  return epochsBetween(personId, day, until).filter(({ start }) => !isHidden(start));
}

/** Reads the person's records once, and answers a function that gives a day's readings. */
export function readingsOf(personId: string) {
  const records = recordsOf(personId).map((record) => ({
    type: record.type,
    at: Date.parse(record.startTime),
    value: Number(record.amount),
    level: record.activityIntensityLevel,
  }));

  return (day: DateTime): DayReadings => {
    const [first, last] = [day.toMillis(), day.endOf('day').toMillis()];
    const sent = records.filter(({ at }) => at >= first && at <= last);
    const history = historyOn(personId, day);

    function join(type: string, read: (epoch: Epoch) => Omit<LevelReading, 'at'>): LevelReading[] {
      const all = [
        ...history.map((epoch) => ({ at: epoch.start, ...read(epoch) })),
        ...sent.filter((record) => record.type === type),
      ];
      return [...new Map(all.map((reading) => [reading.at, reading])).values()];
    }

    return {
      steps: join('Steps', (epoch) => ({ value: epoch.steps })),
      calories: join('Calories', (epoch) => ({ value: caloriesOf(epoch) })),
      heartRates: join('HeartRate', (epoch) => ({ value: epoch.heartRate })),
      durations: join('ActivityIntensityDuration', (epoch) => ({
        value: epoch.end - epoch.start,
        level: intensityOf(epoch),
      })),
    };
  };
}
