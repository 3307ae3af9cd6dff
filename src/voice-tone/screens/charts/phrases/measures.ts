import { MAX_PE_VALUE, type Phrase } from '../../../data/records';
import type { EmotionType } from '../PETabs';

export const CHART_HEIGHT_PX = 168;
/** The height of the times above or below the bars. */
export const TIMES_HEIGHT = 24;

const LARGEST_BAR = CHART_HEIGHT_PX - TIMES_HEIGHT;
const SMALLEST_BAR = 4;

/** The height of a phrase's bar. A value outside the scale counts as the nearest limit. */
export function barHeight(phrase: Phrase, selectedPETab: EmotionType): number {
  const share = Math.min(1, Math.max(0, phrase[selectedPETab] / MAX_PE_VALUE));
  return SMALLEST_BAR + share * (LARGEST_BAR - SMALLEST_BAR);
}
