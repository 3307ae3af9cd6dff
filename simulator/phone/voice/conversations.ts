import { DateTime } from 'luxon';

import type { NativeToneSegment, NativeToneSession, QueuedToneSession } from '#native';
import { countBins, createUtterance, wordsOf } from '#simulator/cloud';
import { createDice } from '#simulator/people';

/** The moods, by emotion bin. */
export const moods = ['happy', 'calm', 'neutral', 'sad', 'angry'] as const;
export type Mood = (typeof moods)[number];

/** A conversation. Its analysis follows from it, and isn't stored. */
export interface Conversation {
  id: string;
  personId: string;
  start: number;
  end: number;
  /** The moods one after the other. Without any, nobody said a word. */
  moods: readonly Mood[];
  mode: 'Auto' | 'Live' | 'Manual';
}

export interface StoredConversation extends Conversation {
  status: 'Pending' | 'Normal';
  uploadState: 'NotUploaded' | 'Uploaded' | 'Rejected';
}

const SUBTYPES = { Auto: 'VbmAutoDutyCycle', Live: 'VbmLive', Manual: 'VbmManual' } as const;

const SECONDS_PER_UTTERANCE = 20;

/** What takes the emotion's place where nobody has spoken. */
const NO_BIN = -1;

const meanOf = (numbers: number[]) =>
  numbers.reduce((sum, number) => sum + number, 0) / Math.max(1, numbers.length);

function analyse({ id, start, end, moods: felt }: Conversation) {
  const roll = createDice(id, '', DateTime.fromMillis(start));
  const wanted = Math.round((end - start) / 1000 / SECONDS_PER_UTTERANCE);
  const count = felt.length === 0 ? 0 : Math.max(felt.length, wanted);
  const apart = (end - start) / Math.max(1, count);

  const utterances = Array.from({ length: count }, (_, index) => {
    const mood = felt[Math.floor((index / count) * felt.length)] ?? 'neutral';
    const begin = Math.round(start + index * apart);
    const utterance = createUtterance(`${id}/${index}`, begin, moods.indexOf(mood), roll);
    const durationMillis = Math.min(utterance.durationMillis, Math.floor(apart));
    const descriptors = wordsOf(utterance.descriptorVector);
    return { ...utterance, durationMillis, descriptors };
  });

  const bins = countBins(utterances);
  const words = utterances[0]?.descriptorVector ?? [];
  const descriptorVector = words.map((_, place) =>
    meanOf(utterances.map((one) => one.descriptorVector[place] ?? 0)),
  );
  return {
    utterances,
    positivity: meanOf(utterances.map((one) => one.positivity)),
    energy: meanOf(utterances.map((one) => one.energy)),
    bins,
    bin: count === 0 ? NO_BIN : bins.indexOf(Math.max(...bins)),
    descriptorVector,
    descriptors: wordsOf(descriptorVector),
  };
}

export function toNativeSession(conversation: StoredConversation): NativeToneSession {
  const { id, start, end, mode, status, uploadState } = conversation;
  const { utterances, positivity, energy, bins, bin, descriptors } = analyse(conversation);
  const isPending = status === 'Pending';
  return {
    id,
    startTime: new Date(start).toISOString(),
    durationMillis: end - start,
    segmentCount: utterances.length,
    positivity: isPending ? 0 : positivity,
    energy: isPending ? 0 : energy,
    descriptors: isPending ? [] : descriptors,
    peBin: isPending ? NO_BIN : bin,
    peBinDistribution: isPending ? [0, 0, 0, 0, 0] : bins,
    mode,
    isEmpty: utterances.length === 0,
    status,
    mlisUploadState: uploadState,
  };
}

export function segmentsOf(conversation: StoredConversation): NativeToneSegment[] {
  if (conversation.status === 'Pending') return [];
  return analyse(conversation).utterances;
}

/** A conversation as the phone uploads it, with more than the application reads. */
export function toQueuedSession(
  conversation: Conversation,
): QueuedToneSession & Record<string, unknown> {
  const { id, start, end, mode } = conversation;
  const { utterances, positivity, energy, bins, bin, descriptors, descriptorVector } =
    analyse(conversation);
  return {
    sessionId: id,
    startTime: new Date(start).toISOString(),
    endTime: new Date(end).toISOString(),
    sessionType: 'Vbm',
    sessionSubtype: SUBTYPES[mode],
    activation: energy,
    valence: positivity,
    positivity,
    energy,
    activationConfidence: 1,
    valenceConfidence: 1,
    pe2DBin: bin,
    pe2DBinDist: bins,
    descriptors,
    clusterVector: [],
    descriptorVector,
    utterances,
    transcript: 'What was said stays on the phone.',
    speakerEmbedding: [0.12, 0.83, 0.4],
  };
}
