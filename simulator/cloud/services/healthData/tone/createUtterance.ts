import type { Dice } from '#simulator/people';

import { describeBin } from './descriptors';
import type { Utterance } from './toneStore';

/** Positivity and energy around which a bin's utterances lie. */
const CENTERS = [
  [75, 72],
  [72, 28],
  [50, 50],
  [26, 28],
  [24, 76],
] as const;

/** Something said in the mood of that emotion bin. */
export function createUtterance(id: string, start: number, bin: number, roll: Dice): Utterance {
  const [positivity, energy] = CENTERS[bin] ?? CENTERS[2];
  return {
    id,
    startTime: new Date(start).toISOString(),
    durationMillis: Math.round(roll(800, 8000)),
    positivity: Math.round(positivity + roll(-15, 15)),
    energy: Math.round(energy + roll(-15, 15)),
    descriptorVector: describeBin(bin, roll),
    confidence: roll(0.6, 1),
    peBin: bin,
    activationNotability: roll(0, 0.75),
    valenceNotability: roll(0, 0.75),
    notabilityVersion: '0.0',
  };
}

/** How many utterances fell into each of the five bins. */
export const countBins = (utterances: readonly Utterance[]): number[] =>
  CENTERS.map((_, bin) => utterances.filter(({ peBin }) => peBin === bin).length);
