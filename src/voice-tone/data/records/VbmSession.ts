import type { DateTime } from 'luxon';

/** How a conversation was captured: on demand, by the phone, or by the band in its windows. */
export const SessionMode = {
  Manual: 'Manual',
  Live: 'Live',
  Auto: 'Auto',
  Unknown: 'Unknown',
} as const;
export type SessionMode = (typeof SessionMode)[keyof typeof SessionMode];

/** The scale of positivity and energy. */
export const MIN_PE_VALUE = 0;
export const MAX_PE_VALUE = 100;

/** One analysed stretch of speech. */
export interface VbmSegment {
  id: string;
  startTime: DateTime;
  durationMillis: number;
  positivity: number;
  energy: number;
  descriptors: readonly string[];
  /** Of `PEBins.ts`, as all that are called so. */
  peBin: number;
  activationNotability: number;
  valenceNotability: number;
}

/** One analysed conversation. */
export interface VbmSession {
  /** The same on the phone and in the service. */
  id: string;
  startTime: DateTime;
  durationMillis: number;
  segmentCount: number;
  positivity: number;
  energy: number;
  /** Three, as a rule. */
  descriptors: readonly string[];
  peBin: number;
  /** How much of the speech fell into each bin. */
  peBinDistribution: readonly number[];
  mode: SessionMode;
  /** Missing where only the summary is known. */
  segments?: readonly VbmSegment[];
  /** Of the service's record. Missing while only the phone has the session. */
  telvoVersion?: string;
  isEmpty: boolean;
  /** "Pending" while the analysis runs. */
  status: 'Normal' | 'Pending';
  /** Such as "Uploaded". Of those on the phone alone. */
  mlisUploadState?: string;
}
