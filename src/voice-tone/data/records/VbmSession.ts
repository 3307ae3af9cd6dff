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
  /** The number of the emotion, as in `PEBins.ts`. */
  peBin: number;
  activationNotability: number;
  valenceNotability: number;
}

/** One analysed conversation. */
export interface VbmSession {
  /** The id, which phone and service share. */
  id: string;
  startTime: DateTime;
  durationMillis: number;
  segmentCount: number;
  positivity: number;
  energy: number;
  /** The words for the emotion, usually three. */
  descriptors: readonly string[];
  peBin: number;
  /** How much of the speech fell into each bin. */
  peBinDistribution: readonly number[];
  mode: SessionMode;
  /** The stretches of speech. Undefined if only the summary is known. */
  segments?: readonly VbmSegment[];
  /** The version of the service's record. Undefined while only the phone has the session. */
  telvoVersion?: string;
  isEmpty: boolean;
  /** The state of the analysis. It is "Pending" while that runs. */
  status: 'Normal' | 'Pending';
  /** The state of the upload, such as "Uploaded". Only sessions on the phone have one. */
  mlisUploadState?: string;
}
