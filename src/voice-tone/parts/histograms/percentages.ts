import {
  EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION,
  type PEBin,
  type PEBinPercentageDistribution,
  type VbmSession,
} from '../../data/records';

const BINS: readonly PEBin[] = [0, 1, 2, 3, 4];
const WHOLE = 100;

/** Whole percentages that add up to 100, in which every emotion that was heard has at least 1. */
export function getPEBinPercentagesFromBins(
  counts: readonly number[] | undefined,
): PEBinPercentageDistribution {
  const countOf = (bin: PEBin) => counts?.[bin] ?? 0;
  const sum = BINS.reduce<number>((total, bin) => total + countOf(bin), 0);
  if (sum === 0) return EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION;

  const shares = BINS.map((bin) => {
    const exact = (countOf(bin) / sum) * WHOLE;
    return { bin, exact, rounded: Math.floor(exact) };
  });

  // The remainder after rounding goes to the shares that lost most by it. Both sorts keep ties in
  // their order.
  const byLoss = shares.toSorted((a, b) => b.exact - b.rounded - (a.exact - a.rounded));
  const missing = WHOLE - shares.reduce((total, { rounded }) => total + rounded, 0);
  for (const share of byLoss.slice(0, missing)) share.rounded += 1;

  const [largest, ...others] = byLoss.toSorted((a, b) => b.rounded - a.rounded);
  for (const share of others) {
    if (!largest || share.exact === 0 || share.rounded > 0) continue;
    share.rounded = 1;
    largest.rounded -= 1;
  }

  const result = { ...EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION };
  for (const { bin, rounded } of shares) result[bin] = rounded;
  return result;
}

/** The percentages for the speech of all sessions together. */
export function getPEBinPercentagesFromSessions(
  sessions: readonly Pick<VbmSession, 'peBinDistribution' | 'isEmpty'>[],
): PEBinPercentageDistribution {
  const heard = sessions.filter(({ isEmpty }) => !isEmpty);
  return getPEBinPercentagesFromBins(
    BINS.map((bin) =>
      heard.reduce((total, { peBinDistribution }) => total + (peBinDistribution[bin] ?? 0), 0),
    ),
  );
}
