// What a band hears by itself, and what it needs for that. Its wearer's phone fetches the rest.

import type { AdcScheduleFrequency, AdcTimeWindow } from '#native';
import { personsOf } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { onStart } from '../../bridge/runningApplication';
import type { Conversation } from '../../voice/conversations';
import {
  DELETING_BIT,
  isConnected,
  isPaired,
  type BandState,
  type NamedStates,
} from '../BandState';
import { ALL_BANDS, type BandIdentity } from '../models';
import { dispatch, onBandChange, readBand } from '../runBands';
import { wait } from '../wait';

const DELETION_MS = 3000;

export interface Ear {
  /** The person whose voice the band knows. */
  profileOf: string | null;
  /** Whether the phone will tell the band to forget the voice at the next connection. */
  mustForget: boolean;
  isEnrolling: boolean;
  /** The schedule as it was last delivered. It consists of this field and the next two. */
  windows: readonly AdcTimeWindow[];
  frequency: AdcScheduleFrequency;
  isAllDay: boolean;
  /** Conversations that no sync has fetched yet. */
  heard: readonly Conversation[];
}

const NEW_EAR: Ear = {
  profileOf: null,
  mustForget: false,
  isEnrolling: false,
  windows: [],
  frequency: 'highFreq',
  isAllDay: false,
  heard: [],
};

const ears = simulatedState<Partial<Record<string, Ear>>>('band.ears', () => ({}));

export const readEar = ({ id }: BandIdentity): Ear => ears.get()[id] ?? NEW_EAR;

export function changeEar(identity: BandIdentity, change: Partial<Ear>): void {
  ears.update((all) => ({ ...all, [identity.id]: { ...readEar(identity), ...change } }));
}

export const clearEar = (identity: BandIdentity) => changeEar(identity, NEW_EAR);

export const hasEar = ({ model }: BandIdentity) => model.capabilities.includes('ToneAnalysis');

/** The account's band that can analyze tone, whether it is near or away. */
export const findPairedEar = () =>
  ALL_BANDS.find((identity) => hasEar(identity) && isPaired(readBand(identity)));

export function setStates(identity: BandIdentity, states: Partial<NamedStates>): void {
  dispatch(identity, { type: 'statesChanged', states });
}

/** Sets or removes one of the reasons why the band can't listen. */
export function setReason(identity: BandIdentity, bit: number, isSet: boolean): void {
  const otherReasons = readBand(identity).states.AudioCapturePossible & ~bit;
  setStates(identity, { AudioCapturePossible: otherReasons | (isSet ? bit : 0) });
}

async function finishDeletion(identity: BandIdentity) {
  await wait(DELETION_MS);
  setReason(identity, DELETING_BIT, false);
}

/**
 * Deletes the voice, the conversations and the schedule. The band can't listen while it deletes
 * sound.
 */
export function forgetVoice(identity: BandIdentity): void {
  const hadSound = readEar(identity).heard.length > 0;
  clearEar(identity);
  setStates(identity, { AudioCaptureIntended: false, AudioCaptureOngoing: false });
  if (!hadSound) return;
  setReason(identity, DELETING_BIT, true);
  void finishDeletion(identity);
}

/**
 * Stores a person's voice. If somebody else's was stored, their schedule and conversations are
 * deleted.
 */
export function learnVoice(identity: BandIdentity, personId: string): void {
  const { profileOf, isEnrolling } = readEar(identity);
  if (profileOf !== personId) changeEar(identity, { ...NEW_EAR, isEnrolling, profileOf: personId });
  setStates(identity, { AudioCaptureIntended: true });
}

export function setEnrolling(identity: BandIdentity, isEnrolling: boolean): void {
  if (isEnrolling === readEar(identity).isEnrolling) return;
  changeEar(identity, { isEnrolling });
  setStates(identity, { AudioCaptureOngoing: isEnrolling });
}

export function takeHeard(identity: BandIdentity): readonly Conversation[] {
  const { heard } = readEar(identity);
  if (heard.length > 0) changeEar(identity, { heard: [] });
  return heard;
}

function isSomebodyElses({ linkedTo }: BandState, owner: string | null) {
  return linkedTo !== null && owner !== null && !personsOf(linkedTo).some(({ id }) => id === owner);
}

onBandChange((identity, before, after) => {
  const { mustForget, profileOf } = readEar(identity);
  if (!isConnected(after)) setEnrolling(identity, false);
  const isBack = isConnected(after) && !isConnected(before);
  const isNewlyLinked = after.linkedTo !== before.linkedTo;
  if ((isBack && mustForget) || (isNewlyLinked && isSomebodyElses(after, profileOf))) {
    forgetVoice(identity);
  }
});

onStart(() => {
  for (const identity of ALL_BANDS) {
    // After a reload of the preview, a deletion that was interrupted has to finish.
    const isDeleting = readBand(identity).states.AudioCapturePossible & DELETING_BIT;
    if (isDeleting) void finishDeletion(identity);
  }
});
