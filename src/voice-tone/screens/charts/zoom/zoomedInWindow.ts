import type { DateTime } from 'luxon';

import { ONE_HOUR_MS } from '#platform/utilities';

import type { Phrase } from '../../../data/records';
import { endOf } from '../phrases/phrases';

/** The part of the chart that shows first. */
export type ChartPosition = 'left' | 'center' | 'right';

interface Window {
  startTimeMillis: number;
  durationMillis: number;
}

export interface ZoomedInChartWindow extends Window {
  initialPosition: ChartPosition;
}

/** The part of a day around a time. It doesn't extend beyond the first phrase or the last. */
export function getZoomedInChartWindow(
  phrases: readonly Phrase[],
  pressTimeMillis: number,
  durationMillis = ONE_HOUR_MS,
): ZoomedInChartWindow {
  const half = durationMillis / 2;
  const windowAt = (startTimeMillis: number, initialPosition: ChartPosition) => ({
    startTimeMillis,
    durationMillis,
    initialPosition,
  });

  const [first, last] = [phrases[0], phrases.at(-1)];
  if (!first || !last) return windowAt(pressTimeMillis, 'left');
  if (Math.abs(pressTimeMillis - first.startTimeMillis) < half) {
    return windowAt(first.startTimeMillis, 'left');
  }
  if (Math.abs(endOf(last) - pressTimeMillis) < half) {
    return windowAt(endOf(last) - durationMillis, 'right');
  }
  return windowAt(pressTimeMillis - half, 'center');
}

/** The phrases that lie wholly in the window. */
export function getZoomedInPhrasesWithinWindow(
  phrases: readonly Phrase[],
  { startTimeMillis, durationMillis }: Window,
): Phrase[] {
  const end = startTimeMillis + durationMillis;
  return phrases.filter(
    (phrase) => phrase.startTimeMillis >= startTimeMillis && endOf(phrase) <= end,
  );
}

/** The visible phrases. There are none until the visible part is known. */
export function getPhrasesInView(
  phrases: readonly Phrase[],
  start: DateTime | undefined,
  end: DateTime | undefined,
): Phrase[] {
  if (!start || !end) return [];
  const startTimeMillis = start.toMillis();
  return getZoomedInPhrasesWithinWindow(phrases, {
    startTimeMillis,
    durationMillis: end.toMillis() - startTimeMillis,
  });
}
