// The records that a band holds. They are made when a sync asks for them, not as time passes.

import { DateTime } from 'luxon';

import type { FitnessDataBatch } from '#native';
import { EPOCH_MS, epochsBetween, personsOf, splitIntoEpochs, type Epoch } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { currentPersonId } from '../../modules/authentication';
import { clock } from '../../modules/clock';
import { isMeasuring, isTraining, pulseAt, type BandState } from '../BandState';
import type { BandIdentity } from '../models';
import { onBandChange, readBand } from '../runBands';
import { encodeBatch } from './encodeBatch';

const MINUTE_MS = 60_000;
const BATCH_MS = 30 * MINUTE_MS;
const KEPT_MS = 7 * 24 * 60 * 60_000;

/** A batch before it has its number. */
export interface Recording {
  start: number;
  fitnessData: string;
}

interface HeldBatch extends FitnessDataBatch {
  start: number;
  /**
   * The person whose records these are: who wore the band, or else whom it was first read for. They
   * keep them, whoever has the band next.
   */
  personId?: string;
}

interface Memory {
  batches: HeldBatch[];
  batchesMade: number;
  /** The time until which the wearer's days have become batches. */
  madeUntil: number | null;
}

const memories = simulatedState<Partial<Record<string, Memory>>>('band.records', () => ({}));

export const memoryOf = ({ id }: BandIdentity): Memory =>
  memories.get()[id] ?? { batches: [], batchesMade: 0, madeUntil: null };

function remember(identity: BandIdentity, memory: Memory) {
  memories.update((all) => ({ ...all, [identity.id]: memory }));
}

export const localTime = (millis: number) =>
  DateTime.fromMillis(millis, { zone: clock.timeZone() });

const roundDown = (millis: number, unit: number) => millis - (millis % unit);

/**
 * The band's wearer: the current person if the band is on their account, or else that account's
 * first person.
 */
export function wearerOf(identity: BandIdentity): string | undefined {
  const { linkedTo } = readBand(identity);
  const ids = linkedTo === null ? [] : personsOf(linkedTo).map(({ id }) => id);
  return ids.find((id) => id === currentPersonId()) ?? ids[0];
}

/** Cuts epochs into a batch for each half hour, counted from `origin`. */
export function cutIntoBatches(origin: number, epochs: Epoch[], before?: Epoch): Recording[] {
  const end = epochs.at(-1)?.end ?? origin;
  return Array.from({ length: Math.ceil((end - origin) / BATCH_MS) }, (_, index) => {
    const start = origin + index * BATCH_MS;
    const own = epochs.filter((epoch) => epoch.start >= start && epoch.start < start + BATCH_MS);
    const earlier = epochs.findLast((epoch) => epoch.start < start) ?? before;
    return { start, fitnessData: encodeBatch(start, own, earlier) };
  });
}

const lastWholeEpoch = () => roundDown(Date.now(), EPOCH_MS);

/**
 * The past time up to `end` that is in no batch yet. A band begins with the half hour of its first
 * link, and has no records of the time off the wrist.
 */
function spanDue(identity: BandIdentity, band = readBand(identity), end = lastWholeEpoch()) {
  const { firstLinkedAt } = band;
  if (firstLinkedAt === null || !isMeasuring(band) || !wearerOf(identity)) return undefined;

  const oldestKept = roundDown(Date.now() - KEPT_MS, BATCH_MS) + BATCH_MS;
  const madeUntil = memoryOf(identity).madeUntil ?? roundDown(firstLinkedAt, BATCH_MS);
  const start = Math.max(madeUntil, oldestKept);
  return start < end ? { origin: roundDown(start, BATCH_MS), start, end } : undefined;
}

function withRecordings(memory: Memory, recordings: Recording[], wearer?: string): Memory {
  const added = recordings.map((recording, index) => ({
    ...recording,
    ...(wearer && { personId: wearer }),
    metadata: {
      sequenceNumber: memory.batchesMade + index + 1,
      utcOffsetMinutes: localTime(recording.start).offset,
    },
  }));
  const batchesMade = memory.batchesMade + added.length;
  return { ...memory, batches: [...memory.batches, ...added], batchesMade };
}

/** A workout's epochs have no steps: the service counts those by its kind. */
const epochsInTraining = (band: BandState, span: { start: number; end: number }): Epoch[] =>
  splitIntoEpochs({ ...span, steps: 0 }).map((epoch) => ({
    ...epoch,
    heartRate: pulseAt(band, epoch.start),
  }));

/**
 * The memory with all batches that are due by now. This writes nothing. A workout is recorded up to
 * this moment, and the wearer's day in whole epochs.
 */
function caughtUp(identity: BandIdentity, band = readBand(identity)): Memory {
  const span = spanDue(identity, band, isTraining(band) ? Date.now() : lastWholeEpoch());
  const wearer = wearerOf(identity);
  if (!span || !wearer) return memoryOf(identity);

  const [before, ...worn] = epochsBetween(wearer, localTime(span.start - EPOCH_MS), span.end);
  const epochs = isTraining(band) ? epochsInTraining(band, span) : worn;
  const recordings = cutIntoBatches(span.origin, epochs, before);
  return { ...withRecordings(memoryOf(identity), recordings, wearer), madeUntil: span.end };
}

// A workout has records of its own, from its start to its end. So has each time on the wrist.
onBandChange((identity, before, after) => {
  const isSame = (state: (band: BandState) => boolean) => state(before) === state(after);
  if (before.firstLinkedAt === null || (isSame(isTraining) && isSame(isMeasuring))) return;

  const memory = memoryOf(identity);
  // The phone ends a workout right after its last sync, so that no sync would fetch the rest.
  const isSynced = Date.now() - (memory.madeUntil ?? 0) < MINUTE_MS;
  const madeUntil = isTraining(after) ? Date.now() : lastWholeEpoch() + EPOCH_MS;
  remember(identity, { ...(isSynced ? memory : caughtUp(identity, before)), madeUntil });
});

const isKept = ({ start }: HeldBatch) => start >= Date.now() - KEPT_MS;
const numberOf = ({ metadata }: HeldBatch) => metadata.sequenceNumber;

export function addRecordings(identity: BandIdentity, recordings: Recording[]): void {
  remember(identity, withRecordings(memoryOf(identity), recordings, wearerOf(identity)));
}

/** Counts the band's batches, fast enough for every redraw of the panel. */
export function countBatches(identity: BandIdentity): number {
  const span = spanDue(identity);
  const due = span ? Math.ceil((span.end - span.origin) / BATCH_MS) : 0;
  return memoryOf(identity).batches.filter(isKept).length + due;
}

/** All batches of the band in Base64. A band that is on no account has none. */
export function peekAtBatches(identity: BandIdentity): string[] {
  if (!wearerOf(identity)) return [];
  const { batches } = caughtUp(identity);
  return batches.filter(isKept).map(({ fitnessData }) => fitnessData);
}

/**
 * Takes the numbers of the batches for a new sync, without those that earlier syncs still upload
 * (`underWay`).
 */
export function takeBatches(
  identity: BandIdentity,
  personId: string,
  underWay: number[],
): number[] {
  const memory = caughtUp(identity);
  const isUnderWay = (batch: HeldBatch) => underWay.includes(numberOf(batch));
  const batches = memory.batches
    .filter((batch) => isKept(batch) || isUnderWay(batch))
    .map((batch) => ({ personId, ...batch }));

  remember(identity, { ...memory, batches });
  return batches.filter((batch) => batch.personId === personId && !isUnderWay(batch)).map(numberOf);
}

export function readBatches(identity: BandIdentity, numbers: number[]): FitnessDataBatch[] {
  return memoryOf(identity)
    .batches.filter((batch) => numbers.includes(numberOf(batch)))
    .map(({ fitnessData, metadata }) => ({ fitnessData, metadata }));
}

export function forgetBatches(identity: BandIdentity, numbers: number[]): void {
  const memory = memoryOf(identity);
  const batches = memory.batches.filter((batch) => !numbers.includes(numberOf(batch)));
  remember(identity, { ...memory, batches });
}
