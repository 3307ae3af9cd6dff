/*
 * Builds a segment and a session with harmless defaults, from which a test overrides just the
 * fields it is about.
 */
import { DateTime } from 'luxon';

import { SessionMode, type VbmSegment, type VbmSession } from './VbmSession';

const START = '2025-06-13T10:00:00.000Z';

export const segmentWith = (fields: Partial<VbmSegment> = {}): VbmSegment => ({
  id: 'segment',
  startTime: DateTime.fromISO(START),
  durationMillis: 4000,
  positivity: 50,
  energy: 50,
  descriptors: ['calm'],
  peBin: 1,
  activationNotability: 0,
  valenceNotability: 0,
  ...fields,
});

/**
 * The count and `isEmpty` follow from the given segments: two give 2 and false, none give 0 and
 * true. Fields spread last can override both.
 */
export const sessionWith = (fields: Partial<VbmSession> = {}): VbmSession => ({
  id: 'talk',
  startTime: DateTime.fromISO(START),
  durationMillis: 60_000,
  segmentCount: fields.segments?.length ?? 0,
  positivity: 50,
  energy: 50,
  descriptors: [],
  peBin: 1,
  peBinDistribution: [1, 1, 1, 1, 1],
  mode: SessionMode.Auto,
  isEmpty: !fields.segments?.length,
  status: 'Normal',
  ...fields,
});
