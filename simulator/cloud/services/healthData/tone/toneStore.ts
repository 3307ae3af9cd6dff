/*
 * Defines what a conversation looks like and keeps each person's conversations in the simulated
 * state. All reading goes through `toneSessionsOf`, which first carries out the deletions that are
 * due, and all writing through `setSessions`, which replaces a person's whole list. The lists stay
 * sorted by start, and versions are counted up here. Whether a caller may change or delete a
 * session is for the caller to check.
 */
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from '../slices/dataDeletion';

/**
 * Stays a string; whoever needs the instant parses it.
 */
const Instant = v.pipe(v.string(), v.isoTimestamp());
/**
 * Loose, so that other keys such as the unit are kept.
 */
const Amount = v.looseObject({ amount: v.number() });
const Vector = v.looseObject({ vector: v.array(v.number()) });
const Share = v.pipe(v.number(), v.minValue(0), v.maxValue(100));

export const Utterance = v.object({
  id: v.string(),
  startTime: Instant,
  durationMillis: v.pipe(v.number(), v.minValue(0)),
  positivity: Share,
  energy: Share,
  descriptorVector: v.array(v.number()),
  confidence: v.number(),
  peBin: v.number(),
  activationNotability: v.number(),
  valenceNotability: v.number(),
  notabilityVersion: v.string(),
});

/**
 * Used for the check below and for the GraphQL input type, so the two can't drift apart.
 */
export const AMOUNTS = [
  'activation',
  'valence',
  'positivity',
  'energy',
  'activationConfidence',
  'valenceConfidence',
  'amountOfSpeech',
  'sessionConfidence',
  'numberOfUtterances',
] as const;

export const VECTORS = [
  'clusterVector',
  'descriptorVector',
  'vbm2DBin',
  'vbm2DBinDist',
  'descriptorOrder',
] as const;

/** A conversation, as it was sent. */
export const NewToneSession = v.object({
  session: v.object({
    id: v.pipe(v.string(), v.nonEmpty()),
    startTime: Instant,
    endTime: Instant,
    dayString: v.pipe(v.string(), v.isoDate()),
    /** The offset in hours. */
    localTimeOffset: v.number(),
    sessionSubtype: v.picklist(['VbmAutoDutyCycle', 'VbmLive', 'VbmManual']),
    dataSource: v.looseObject({ type: v.string(), identifier: v.string() }),
  }),
  summary: v.object({
    ...v.entriesFromList(AMOUNTS, Amount),
    ...v.entriesFromList(VECTORS, Vector),
    utterances: v.array(Utterance),
  }),
});

export type NewToneSession = v.InferOutput<typeof NewToneSession>;
export type Utterance = v.InferOutput<typeof Utterance>;

export interface StoredToneSession extends NewToneSession {
  /** The version of the conversation: "1" at first, and one more after each change. */
  version: string;
}

const sessionsByPerson = simulatedState<Record<string, readonly StoredToneSession[]>>(
  'cloud.healthData.toneSessions',
  () => ({}),
);

/**
 * Stores the list as it is, so callers have to pass it sorted by start.
 */
function setSessions(personId: string, sessions: readonly StoredToneSession[]) {
  sessionsByPerson.update((all) => ({ ...all, [personId]: sessions }));
}

/** The person's conversations. The earliest start comes first. */
export function toneSessionsOf(personId: string): readonly StoredToneSession[] {
  // Has to come before the state is read, or sessions whose deletion is due would still show up.
  // Reading can therefore change the state.
  carryOutDeletions();
  return sessionsByPerson.get()[personId] ?? [];
}

export const findToneSession = (personId: string, id: string) =>
  toneSessionsOf(personId).find(({ session }) => session.id === id);

/**
 * Sorting by instants and not by text keeps the order right when offsets differ.
 */
const startOf = ({ session }: NewToneSession) => Date.parse(session.startTime);

/**
 * Stores conversations. Known ones are changed and get the next version, so the phone's version
 * becomes outdated.
 */
export function putToneSessions(
  personId: string,
  sent: readonly NewToneSession[],
): StoredToneSession[] {
  // Taken after due deletions, so an id that was deleted starts at version "1" again.
  const byId = new Map(toneSessionsOf(personId).map((one) => [one.session.id, one]));
  const stored = sent.map((one) => {
    const known = byId.get(one.session.id);
    // The version comes last to override one that `sent` may carry, as when a stored session is
    // put back. If an id occurs twice in `sent`, both get the same version and the later one is
    // kept.
    return { ...one, version: String(Number(known?.version ?? 0) + 1) };
  });
  for (const one of stored) byId.set(one.session.id, one);
  setSessions(
    personId,
    [...byId.values()].sort((a, b) => startOf(a) - startOf(b)),
  );
  return stored;
}

export function putToneSession(personId: string, sent: NewToneSession): StoredToneSession {
  const [stored] = putToneSessions(personId, [sent]);
  // One session in gives one out; the check is there for the type, which allows for an empty
  // array.
  if (!stored) throw new Error('It is always stored.');
  return stored;
}

/**
 * Compares no versions, and an unknown id changes nothing.
 */
export function deleteToneSession(personId: string, id: string): void {
  setSessions(
    personId,
    toneSessionsOf(personId).filter(({ session }) => session.id !== id),
  );
}

// Registered as the module loads. Sessions that start after `before` stay, while one that starts
// at that very millisecond goes.
whenDeleted('VBM_SESSIONS', (personId, before) =>
  setSessions(
    personId,
    toneSessionsOf(personId).filter(({ session }) => Date.parse(session.startTime) > before),
  ),
);
