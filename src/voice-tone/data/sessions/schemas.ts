// Schemas for conversations, which phone and service share.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createLogger, ifReadable } from '#platform/utilities';

import { PEBinCounts, SessionMode, UNDEFINED_PE_BIN_VALUE } from '../records';

const log = createLogger('VbmRecords');

/** An instant, read in the phone's zone. */
export const Instant = v.pipe(
  v.string(),
  v.transform((text) => DateTime.fromMillis(Date.parse(text))),
  v.check((time) => time.isValid),
);

export const Finite = v.pipe(v.number(), v.finite());
export const Amount = v.pipe(Finite, v.minValue(0));
export const Bin = v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(PEBinCounts - 1));
export const SessionBin = v.fallback(Bin, UNDEFINED_PE_BIN_VALUE);
export const Distribution = v.pipe(v.array(Amount), v.length(PEBinCounts));

/** How notable an utterance is. Without a value, it doesn't stand out. */
const Notability = v.fallback(Finite, 0);

/** Descriptive words. If they can't be read, the figures still count. */
export const Words = v.fallback(v.array(v.string()), []);

/** The fields of a segment without its words. */
const segmentFigures = {
  id: v.string(),
  startTime: Instant,
  durationMillis: Amount,
  positivity: Finite,
  energy: Finite,
  peBin: Bin,
  activationNotability: Notability,
  valenceNotability: Notability,
};

export const SegmentSchema = v.object({ ...segmentFigures, descriptors: Words });

/** A segment with a weight for each word that the phone knows. */
export const WeighedSegmentSchema = v.object({
  ...segmentFigures,
  descriptorVector: v.fallback(v.array(Finite), []),
});

export const PhoneSessionSchema = v.object({
  id: v.string(),
  startTime: Instant,
  durationMillis: Amount,
  segmentCount: Amount,
  positivity: Finite,
  energy: Finite,
  descriptors: Words,
  peBin: SessionBin,
  peBinDistribution: Distribution,
  mode: v.fallback(v.enum(SessionMode), SessionMode.Unknown),
  isEmpty: v.boolean(),
  status: v.fallback(v.picklist(['Normal', 'Pending']), 'Normal'),
  mlisUploadState: ifReadable(v.string()),
});

/** Reads the valid items of a list. Each invalid one is logged, without its private value. */
export function readEach<Item>(
  items: readonly unknown[],
  schema: v.GenericSchema<unknown, Item>,
  what: string,
): Item[] {
  return items.flatMap((item) => {
    const { success, output, issues } = v.safeParse(schema, item);
    if (success) return [output];
    log.error(`${what} can't be read at ${v.getDotPath(issues[0]) ?? 'its root'}, and is left out`);
    return [];
  });
}
