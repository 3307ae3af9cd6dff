import type { Picture } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  VbmAngryEmoji,
  VbmCalmEmoji,
  VbmFeedAngryEmoji,
  VbmFeedCalmEmoji,
  VbmFeedHappyEmoji,
  VbmFeedSadEmoji,
  VbmHappyEmoji,
  VbmNeutralEmoji,
  VbmSadEmoji,
} from '../../pictures';
import { vbmL10n } from '../../strings';

interface PEBinEntry {
  name: string;
  medium: string;
  mediumDark: string;
  /** The color of words. On white, it has a contrast of 4.5 to 1. */
  dark: string;
  emoji: Picture;
  feedEmoji: Picture;
}

/** The emotions, by bin: happy, calm, neutral, sad, angry. */
const PE_BINS: readonly PEBinEntry[] = [
  {
    name: vbmL10n.getString('pe_bin_happy'),
    medium: colors.desert400,
    mediumDark: colors.desert500,
    dark: colors.desert900,
    emoji: VbmHappyEmoji,
    feedEmoji: VbmFeedHappyEmoji,
  },
  {
    name: vbmL10n.getString('pe_bin_calm'),
    medium: colors.brand500,
    mediumDark: colors.brand500,
    dark: colors.brand650,
    emoji: VbmCalmEmoji,
    feedEmoji: VbmFeedCalmEmoji,
  },
  {
    name: vbmL10n.getString('pe_bin_neutral'),
    medium: colors.core600,
    mediumDark: colors.core600,
    dark: colors.core700,
    emoji: VbmNeutralEmoji,
    feedEmoji: VbmNeutralEmoji,
  },
  {
    name: vbmL10n.getString('pe_bin_sad'),
    medium: colors.space450,
    mediumDark: colors.space460,
    dark: colors.space400,
    emoji: VbmSadEmoji,
    feedEmoji: VbmFeedSadEmoji,
  },
  {
    name: vbmL10n.getString('pe_bin_angry'),
    medium: colors.tropical400,
    mediumDark: colors.tropical400,
    dark: colors.tropical400,
    emoji: VbmAngryEmoji,
    feedEmoji: VbmFeedAngryEmoji,
  },
];

export type PEBin = 0 | 1 | 2 | 3 | 4;

export const PEBinCounts = PE_BINS.length;
export const neutralPEBin = 2;
export const nonNeutralPEBins = [0, 1, 3, 4] as const;
/** The bin of a conversation that is being analyzed, or in which nobody spoke. */
export const UNDEFINED_PE_BIN_VALUE = -1;

/** Whole percentages that make 100, or all 0 where there was no speech. */
export type PEBinPercentageDistribution = Readonly<Record<PEBin, number>>;

export const EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION: PEBinPercentageDistribution = {
  0: 0,
  1: 0,
  2: 0,
  3: 0,
  4: 0,
};

// The name of a bin. Undefined for a number that is no bin.
export const getPEBinName = (bin: number) => PE_BINS[bin]?.name;
export const getMediumPEBinColor = (bin: number) => PE_BINS[bin]?.medium;
export const getMediumDarkPEBinColor = (bin: number) => PE_BINS[bin]?.mediumDark;
export const getDarkPEBinColor = (bin: number) => PE_BINS[bin]?.dark;
export const getPEBinEmoji = (bin: number) => PE_BINS[bin]?.emoji;
export const getPEBinFeedEmoji = (bin: number) => PE_BINS[bin]?.feedEmoji;
