import type { DateTime } from 'luxon';

import { ONE_HOUR_MS, ONE_SECOND_MS } from '#platform/utilities';

import { getMediumDarkPEBinColor, neutralPEBin } from '../../../data/records';

/** The chart's range, in hours of the local day. */
export interface DayHeroChartTimeConfig {
  hourStart: number;
  hourEnd: number;
  /** Labels for every three hours, from the first to the last. An empty one has no label. */
  tickMarks: readonly string[];
}

const FULL_DAY_TIME_CONFIG: DayHeroChartTimeConfig = {
  hourStart: 0,
  hourEnd: 24,
  tickMarks: ['12a', '', '6a', '', '12p', '', '6p', '', '12a'],
};
const THREE_TO_MIDNIGHT_TIME_CONFIG: DayHeroChartTimeConfig = {
  hourStart: 3,
  hourEnd: 24,
  tickMarks: ['', '6a', '', '12p', '', '6p', '', '12a'],
};
const SIX_TO_MIDNIGHT_TIME_CONFIG: DayHeroChartTimeConfig = {
  hourStart: 6,
  hourEnd: 24,
  tickMarks: ['6a', '', '12p', '', '6p', '', '12a'],
};

/** A conversation, or a stretch of one. */
export interface Speech {
  startTime: DateTime;
  durationMillis: number;
  peBin?: number;
}

export interface SegmentBar {
  /** The distance from the left edge of the plot, in points. */
  xPos: number;
  width: number;
  color: string;
}

const SECONDS_IN_HOUR = ONE_HOUR_MS / ONE_SECOND_MS;
const MIN_WIDTH_SEGMENT_MILLIS = 2000;
const MAX_WIDTH_SEGMENT_MILLIS = 6000;

/** The range of the chart. The night is left out, unless somebody talked in it. */
export function getDayHeroChartTimeConfig(speech: readonly Speech[]): DayHeroChartTimeConfig {
  const firstHour = speech.reduce((hour, { startTime }) => Math.min(hour, startTime.hour), 24);
  if (firstHour < 3) return FULL_DAY_TIME_CONFIG;
  return firstHour < 6 ? THREE_TO_MIDNIGHT_TIME_CONFIG : SIX_TO_MIDNIGHT_TIME_CONFIG;
}

function widthOf(durationMillis: number): number {
  if (durationMillis < MIN_WIDTH_SEGMENT_MILLIS) return 1;
  return durationMillis < MAX_WIDTH_SEGMENT_MILLIS ? 2 : 3;
}

/** The bars by emotion, without neutral ones. */
export function getDayHeroChartSegmentBars(
  speech: readonly Speech[],
  { hourStart, hourEnd }: DayHeroChartTimeConfig,
  plotWidth: number,
): Map<number, SegmentBar[]> {
  const pointsPerSecond = plotWidth / ((hourEnd - hourStart) * SECONDS_IN_HOUR);
  const bars = new Map<number, SegmentBar[]>();

  for (const { startTime, durationMillis, peBin } of speech) {
    const color = peBin === undefined ? undefined : getMediumDarkPEBinColor(peBin);
    if (peBin === undefined || peBin === neutralPEBin || !color) continue;

    const second =
      (startTime.hour - hourStart) * SECONDS_IN_HOUR + startTime.minute * 60 + startTime.second;
    const xPos = pointsPerSecond * second;
    if (xPos < 0 || xPos > plotWidth) continue;

    const ofBin = bars.get(peBin) ?? [];
    bars.set(peBin, ofBin);
    ofBin.push({ xPos, width: widthOf(durationMillis), color });
  }
  return bars;
}
