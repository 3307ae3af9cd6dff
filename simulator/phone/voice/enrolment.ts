import type { VoiceProfileContract } from '#native';
import { simulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { isConnected } from '../band/BandState';
import {
  changeEar,
  findPairedEar,
  forgetVoice,
  learnVoice,
  readEar,
  setEnrolling,
  type Ear,
} from '../band/ear/ear';
import { ALL_BANDS, type BandIdentity } from '../band/models';
import { awaitAnswer, requireConnection } from '../band/reachBand';
import { nameStep, readBand } from '../band/runBands';
import { wait } from '../band/wait';
import { onKill, onStart } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { currentPersonId } from '../modules/authentication';
import { permissions } from '../modules/permissions';
import { failure, requirePerson } from './person';
import { toneSettings, voiceMemory } from './voiceMemory';

const ENTER_MS = 500;
const READING_MS = 3000;
const CREATION_MS = 2000;

/** An enrolment under way. It ends with the application's process. */
interface Enrolment {
  /** The person who has read the prompts. */
  personId: string | null;
  embeddings: number;
  isCreated: boolean;
}

const NOTHING_READ: Enrolment = { personId: null, embeddings: 0, isCreated: false };
const enrolment = simulatedState('phone.enrolment', () => NOTHING_READ, { fleeting: true });
/** Ends the reading under way. */
const reading = simulatedState<(() => void) | null>('phone.enrolment.reading', () => null, {
  fleeting: true,
});
const readingsUnheard = simulatedState('phone.enrolment.unheard', () => 0);
const isDistinct = simulatedState('phone.enrolment.isDistinct', () => true);

function requireEar(): BandIdentity {
  const identity = findPairedEar();
  if (!identity) throw failure('NO_BAND');
  return identity;
}

/** The paired band with a microphone. Settles once it has answered. */
export async function reachEar(): Promise<BandIdentity> {
  const connection = requireConnection(requireEar().accessory);
  await awaitAnswer(connection);
  return connection.identity;
}

const findEnrollingBand = () => ALL_BANDS.find((identity) => readEar(identity).isEnrolling);

function findProfileOnBand(): BandIdentity | undefined {
  const personId = currentPersonId();
  return ALL_BANDS.find((identity) => {
    const { profileOf, mustForget } = readEar(identity);
    return profileOf !== null && profileOf === personId && !mustForget;
  });
}

/**
 * The id of the created profile's owner. If they have signed out meanwhile, the profile counts for
 * nothing.
 */
function requireCreatedProfile(): string {
  const { personId, isCreated } = enrolment.get();
  if (!isCreated || personId !== requirePerson()) throw failure('NO_PROFILE');
  return personId;
}

function endReading() {
  reading.get()?.();
}

function reset() {
  endReading();
  enrolment.set(NOTHING_READ);
}

function end() {
  reset();
  for (const identity of ALL_BANDS) setEnrolling(identity, false);
}

onKill(end);
onStart(end);

/** Listens, and answers whether there was a voice. Rejects when it is ended early. */
function listen(): Promise<boolean> {
  endReading();
  const band = findEnrollingBand();
  return new Promise((resolve, reject) => {
    function stop() {
      reading.set(null);
      reject(failure('STOPPED'));
    }
    reading.set(stop);
    void wait(READING_MS).then(() => {
      if (reading.get() !== stop) return;
      if (band && !readEar(band).isEnrolling) return stop();
      reading.set(null);
      const isUnheard = readingsUnheard.get() > 0;
      if (isUnheard) readingsUnheard.update((count) => count - 1);
      resolve(!isUnheard);
    });
  });
}

simulateModule<VoiceProfileContract>('VoiceProfileModule', {
  async startEnrollingVoiceForAccessory() {
    requirePerson();
    const connection = requireConnection(requireEar().accessory);
    await wait(ENTER_MS);
    if (connection.read().states.AudioCapturePossible !== 0) {
      throw failure('AUDIO_CAPTURE_IMPOSSIBLE');
    }
    setEnrolling(connection.identity, true);
  },

  async stopEnrollingVoiceForAccessory() {
    const band = findEnrollingBand();
    if (band) setEnrolling(band, false);
  },

  async startEnrollingVoice(requiredNumEmbeddings) {
    const personId = requirePerson();
    if (!findEnrollingBand() && permissions.statusOf('microphone') !== 'granted') {
      throw failure('PERMISSION_DENIED');
    }
    const { promptSounds } = voiceMemory.of(personId);
    voiceMemory.change(personId, { promptSounds: promptSounds + 1 });
    if (!(await listen())) throw failure('NO_VOICE_HEARD');
    const { embeddings } = enrolment.get().personId === personId ? enrolment.get() : NOTHING_READ;
    enrolment.set({ ...NOTHING_READ, personId, embeddings: embeddings + requiredNumEmbeddings });
  },

  stopEnrollingVoice: async () => endReading(),
  resetEnrollment: async () => reset(),
  deleteAudioArtifactsFromStorage: async () =>
    voiceMemory.change(requirePerson(), { promptSounds: 0 }),

  async createVoiceProfile() {
    const readings = enrolment.get();
    if (readings.personId !== requirePerson()) throw failure('NO_PROFILE');
    await wait(CREATION_MS);
    if (enrolment.get() !== readings) throw failure('STOPPED');
    enrolment.set({ ...readings, isCreated: true });
  },

  async validateVoiceProfile() {
    requireCreatedProfile();
    return isDistinct.get();
  },

  async storeVoiceProfile() {
    voiceMemory.change(requireCreatedProfile(), { hasProfile: true });
  },

  async storeVoiceProfileForAccessory() {
    const personId = requirePerson();
    if (!voiceMemory.of(personId).hasProfile) throw failure('NO_PROFILE');
    learnVoice(await reachEar(), personId);
  },

  hasVoiceProfileInStorage: async () => voiceMemory.of(currentPersonId() ?? '').hasProfile,
  hasVoiceProfileInStorageForAccessory: async () => findProfileOnBand() !== undefined,

  async deleteVoiceProfileFromStorage() {
    voiceMemory.change(requirePerson(), { hasProfile: false });
    return true;
  },

  async deleteVoiceProfileFromStorageForAccessory() {
    const band = findProfileOnBand();
    if (!band) return true;
    if (!isConnected(readBand(band))) {
      changeEar(band, { mustForget: true });
      return true;
    }
    try {
      await takeStep(nameStep(band, 'ProfileDeleted'), () => forgetVoice(band));
      return true;
    } catch {
      return false;
    }
  },

  async mockVoiceProfileInStorage() {
    voiceMemory.change(requirePerson(), { hasProfile: true });
    return true;
  },
});

export const voiceEnrolment = {
  /** Makes the next readings silent. */
  mumble: (times = 1) => readingsUnheard.set(times),
  /** Sets whether profiles pass their validation from now on. */
  setDistinct: (isOn: boolean) => isDistinct.set(isOn),
  isDistinct: () => isDistinct.get(),

  /**
   * Gives the current person a profile at once, on the phone and on the paired band, as from an
   * earlier run. The band only listens with windows or all-day capture.
   */
  enrol({ windows = [], isAllDay = false }: Partial<Pick<Ear, 'windows' | 'isAllDay'>> = {}) {
    const personId = requirePerson();
    voiceMemory.change(personId, { hasProfile: true });
    toneSettings.change(personId, { windows });
    const band = findPairedEar();
    if (!band) return;
    learnVoice(band, personId);
    changeEar(band, { windows, isAllDay });
  },
};
