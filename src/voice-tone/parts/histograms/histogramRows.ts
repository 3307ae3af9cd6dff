import type { Picture } from '#ui/icons';

import {
  EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION,
  getMediumPEBinColor,
  getPEBinEmoji,
  getPEBinName,
  type PEBin,
  type PEBinPercentageDistribution,
} from '../../data/records';
import { getPEBinPercentagesFromBins } from './percentages';

/** Whether neutral speech has its own bar. */
export type HistogramType = 'WITH_NEUTRAL' | 'WITHOUT_NEUTRAL';

export interface EmotionHistogramRow {
  /** The emotion's name. */
  emotionState: string;
  percent: number;
  fill: string;
  emoji?: Picture;
}

const ROWS: Readonly<Record<HistogramType, readonly PEBin[]>> = {
  WITH_NEUTRAL: [2, 4, 3, 1, 0],
  WITHOUT_NEUTRAL: [4, 3, 1, 0],
};

/** The width of the most frequent emotion's bar, where neutral speech is left out. */
export const LARGEST_BAR_WIDTH = 106;

export function getHistogramData(
  _type: HistogramType,
  counts: readonly number[] | undefined,
): PEBinPercentageDistribution {
  return counts ? getPEBinPercentagesFromBins(counts) : EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION;
}

export function hasHistogramData(distribution: PEBinPercentageDistribution): boolean {
  return Object.values(distribution).some((percent) => percent > 0);
}

/** The rows of the histogram, from top to bottom. */
export function sanitizeEmotionHistogramInput(
  distribution: PEBinPercentageDistribution,
  type: HistogramType,
): EmotionHistogramRow[] {
  return ROWS[type].map((bin) => ({
    emotionState: getPEBinName(bin) ?? '',
    percent: distribution[bin],
    fill: getMediumPEBinColor(bin) ?? '',
    emoji: getPEBinEmoji(bin),
  }));
}

/** A whole percentage. Unless it's 0, it is at least the floor, so that its bar is visible. */
export function getFlooredPercent(percent: number, floor: number): number {
  return percent === 0 ? 0 : Math.max(floor, Math.round(percent));
}

export function calculateBarWidth(percent: number, largest: number, type: HistogramType): number {
  if (type === 'WITH_NEUTRAL' || percent === 0 || largest === 0) return percent;
  return (percent / largest) * LARGEST_BAR_WIDTH;
}
