/*
 * Turns the stored conversations of a day into its figures: extremes, averages, added-up bins,
 * words and notable moments. The utterances of all sessions are put into one list, each marked
 * with its session, for the figures that span the day, while moments are sought session by
 * session. Nothing is stored or changed here; sorting works on copies. The sessions should come
 * sorted by start, since ties are settled by their order.
 */
import { wordsOf } from './descriptors';
import type { StoredToneSession, Utterance } from './toneStore';

/** How much an utterance has to stand out, from 0 to 1. */
const NOTABLE = 0.7;

/**
 * Keeps the session's id with the utterance, because an extreme has to name its session after the
 * lists are joined.
 */
interface Spoken extends Utterance {
  sessionId: string;
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/**
 * The average, weighted by how long each utterance lasted, as a whole number. Null when nothing was
 * said.
 */
function averageOf(utterances: Utterance[], dimension: 'positivity' | 'energy') {
  const duration = sum(utterances.map(({ durationMillis }) => durationMillis));
  // Also covers utterances that all last 0 milliseconds, where the division would give NaN.
  if (duration === 0) return null;
  const weight = sum(utterances.map((one) => one[dimension] * one.durationMillis));
  return { average: { amount: Math.round(weight / duration), unit: 'Scalar' } };
}

/** The earliest of the utterances with the highest value, or with the lowest. */
function extremeOf(spoken: Spoken[], dimension: 'positivity' | 'energy', kind: 'MAX' | 'MIN') {
  // The sign turns the ascending order around for the maximum. The sort is stable, so among equal
  // values the one that comes first in `spoken` wins.
  const sign = kind === 'MAX' ? -1 : 1;
  const [found] = spoken.toSorted((a, b) => sign * (a[dimension] - b[dimension]));
  // Undefined when there are sessions but no utterances.
  return found && { sessionId: found.sessionId, value: found[dimension], time: found.startTime };
}

function addVectors(vectors: readonly (readonly number[])[]): number[] {
  // The longest vector sets the length and shorter ones count as 0 beyond their end: [1, 0, 2] and
  // [0, 4] give [1, 4, 2]. The 0 is for an empty list, for which `Math.max()` would be -Infinity.
  const length = Math.max(0, ...vectors.map((vector) => vector.length));
  return Array.from({ length }, (_, place) => sum(vectors.map((vector) => vector[place] ?? 0)));
}

export const describeUtterance = (utterance: Utterance) => ({
  ...utterance,
  descriptors: wordsOf(utterance.descriptorVector),
});

/**
 * Standing out in one dimension is enough.
 */
const notabilityOf = ({ activationNotability, valenceNotability }: Utterance) =>
  Math.max(activationNotability, valenceNotability);

/** The utterance that stands out most, with its neighbors. Undefined if none does. */
function momentOf({ session, version, summary }: StoredToneSession) {
  const { utterances } = summary;
  const [peak] = utterances.toSorted((a, b) => notabilityOf(b) - notabilityOf(a));
  // A value of exactly 0.7 counts. The empty array vanishes in the `flatMap` of `describeToneDay`,
  // so a session has one moment or none.
  if (!peak || notabilityOf(peak) < NOTABLE) return [];

  const place = utterances.indexOf(peak);
  // Without the lower limit, a peak in first place would make `slice` start at -1, which counts
  // from the end. In first place the peak has only the neighbor after it, in last place only the
  // one before.
  const around = utterances.slice(Math.max(0, place - 1), place + 2);
  // `around` holds at least the peak, so the fallbacks only satisfy the types.
  const [first = peak, last = peak] = [around[0], around.at(-1)];
  // The moment lasts until the last utterance is over, not until it starts: one that starts at
  // 10:00:02 and lasts 3000 ms ends it at 10:00:05.
  const endTime = Date.parse(last.startTime) + last.durationMillis;
  const words = wordsOf(peak.descriptorVector);
  return {
    sessionId: session.id,
    telvoSessionVersion: version,
    baseDescriptor: words[0] ?? '',
    notableDescriptors: words,
    startTime: first.startTime,
    endTime: new Date(endTime).toISOString(),
    durationMillis: endTime - Date.parse(first.startTime),
    utterances: around.map(describeUtterance),
    notableUtteranceIndices: [around.indexOf(peak)],
    segmentCount: utterances.length,
    sessionPEBin: summary.vbm2DBin.vector[0] ?? peak.peBin,
    segmentPEBin: peak.peBin,
  };
}

/** A day's figures, made from its conversations. Null for a day without any. */
export function describeToneDay(sessions: readonly StoredToneSession[]) {
  if (sessions.length === 0) return null;

  const spoken = sessions.flatMap(({ session, summary }) =>
    summary.utterances.map((utterance) => ({ ...utterance, sessionId: session.id })),
  );
  // The row of zeros keeps the mapping at five bins or more, even if the sessions were sent with
  // empty distributions.
  const bins = addVectors([
    [0, 0, 0, 0, 0],
    ...sessions.map(({ summary }) => summary.vbm2DBinDist.vector),
  ]);
  // The words come from the sessions' own descriptor vectors, added up without regard to length,
  // so a short conversation weighs as much as a long one.
  return {
    descriptors: wordsOf(
      addVectors(sessions.map(({ summary }) => summary.descriptorVector.vector)),
    ),
    mostPositive: extremeOf(spoken, 'positivity', 'MAX'),
    mostNegative: extremeOf(spoken, 'positivity', 'MIN'),
    highestEnergy: extremeOf(spoken, 'energy', 'MAX'),
    lowestEnergy: extremeOf(spoken, 'energy', 'MIN'),
    binMapping: bins,
    notableMoments: sessions.flatMap(momentOf),
    totalSessionsDurationMillis: sum(spoken.map(({ durationMillis }) => durationMillis)),
    positivitySummary: averageOf(spoken, 'positivity'),
    energySummary: averageOf(spoken, 'energy'),
  };
}
