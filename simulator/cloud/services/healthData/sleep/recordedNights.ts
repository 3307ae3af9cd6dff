import { DateTime } from 'luxon';

import type { Night, SleepStage } from '#simulator/people';

import { recordsOf, type StoredRecord } from '../recordStore';

interface DatedNight {
  /** The day on which the night ended, in the band's zone of that moment. */
  day: string;
  night: Night;
}

const startOf = ({ startTime }: StoredRecord) => Date.parse(startTime);

/**
 * Guesses the sleep stage from movement. Less movement means deeper sleep, but people lie stiller
 * in dreams than in light sleep.
 */
function stageOf(sleepPercent: number, movement: number): SleepStage['stage'] {
  if (sleepPercent === 0) return 'awake';
  if (movement > 0.35) return 'light';
  return movement > 0.18 ? 'rem' : 'deep';
}

/**
 * Joins epochs into stages. Each epoch lasts until the next, and neighbors of one kind are one
 * stage.
 */
function joinEpochs(epochs: Omit<SleepStage, 'end'>[], end: number): SleepStage[] {
  const first = epochs.filter(({ stage }, index) => stage !== epochs[index - 1]?.stage);
  return first.map((one, index) => ({ ...one, end: first[index + 1]?.start ?? end }));
}

/** Whole nights from the band's records. Each ends with a waking. */
export function recordedNightsOf(personId: string): DatedNight[] {
  const movements = new Map(
    recordsOf(personId, 'SleepMovementSummary').map((one) => [startOf(one), Number(one.mean)]),
  );
  const inBed = recordsOf(personId, 'SleepBiometricEvent').map((one) => ({
    start: startOf(one),
    stage: stageOf(Number(one.sleepPercent), movements.get(startOf(one)) ?? 0),
  }));
  const wakings = recordsOf(personId, 'SleepEvent').filter(({ newState }) => newState === 'Awake');

  return wakings.flatMap((waking, index) => {
    const [before, end] = [wakings[index - 1], startOf(waking)];
    const since = before ? startOf(before) : -Infinity;
    const epochs = inBed.filter(({ start }) => start >= since && start < end);
    const [first] = epochs;
    if (!first) return [];

    const zone = Number(waking.localTimeOffset) * 60;
    const day = DateTime.fromMillis(end).toUTC(zone).toISODate();
    return {
      day: String(day),
      night: { start: first.start, end, stages: joinEpochs(epochs, end) },
    };
  });
}
