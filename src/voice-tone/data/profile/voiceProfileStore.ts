import { VoiceProfileModule } from '#native';
import {
  createCustomError,
  createLogger,
  describeError,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  timeout,
  TimeoutError,
} from '#platform/utilities';

import { setIsEnrollmentUnfinished } from '../band';

// What takes longer than its limit rejects with a `TimeoutError`.

export const log = createLogger('VoiceProfileStore');

const BAND_LIMIT_MS = 10 * ONE_SECOND_MS;
/** Whoever reads slowly has finished by then. */
const READING_LIMIT_MS = 3 * ONE_MINUTE_MS;
/** Of what the phone works out from the readings. Some phones take over half a minute. */
const ANALYSIS_LIMIT_MS = 3 * ONE_MINUTE_MS;
/** Of storing or deleting a profile, on the phone or the band. */
const PROFILE_LIMIT_MS = 30 * ONE_SECOND_MS;

/** Whether the band is meant to listen to an enrolment, as last asked. */
let isBandWanted = false;
let stopping: Promise<void> = Promise.resolve();

async function enterEnrolment(): Promise<void> {
  await VoiceProfileModule.startEnrollingVoiceForAccessory();
  // It may have been told to stop before it had begun.
  if (!isBandWanted) await VoiceProfileModule.stopEnrollingVoiceForAccessory();
}

/** Settles once the band listens. Tell it to stop on every way out, also after a failure. */
export async function startEnrollingVoiceForAccessoryWithTimeout(): Promise<void> {
  isBandWanted = true;
  // Or it would end what begins here.
  await stopping.catch(() => {});
  return timeout(enterEnrolment(), BAND_LIMIT_MS);
}

export function stopEnrollingVoiceForAccessoryWithTimeout(): Promise<void> {
  isBandWanted = false;
  stopping = timeout(VoiceProfileModule.stopEnrollingVoiceForAccessory(), BAND_LIMIT_MS);
  return stopping;
}

export const stopEnrollingVoice = () => VoiceProfileModule.stopEnrollingVoice();
export const resetEnrollment = () => VoiceProfileModule.resetEnrollment();
/** Deletes the sound of the prompts. */
export const deleteAudioArtifactsFromStorage = () =>
  VoiceProfileModule.deleteAudioArtifactsFromStorage();

/** Settles once the reading has yielded so many embeddings. */
export async function startEnrollingVoice(requiredNumEmbeddings: number): Promise<void> {
  try {
    await timeout(VoiceProfileModule.startEnrollingVoice(requiredNumEmbeddings), READING_LIMIT_MS);
  } catch (error) {
    if (error instanceof TimeoutError) await stopEnrollingVoice();
    throw error;
  }
}

export const createVoiceProfile = () =>
  timeout(VoiceProfileModule.createVoiceProfile(), ANALYSIS_LIMIT_MS);
/** Whether the profile tells this voice from others. */
export const validateVoiceProfile = () =>
  timeout(VoiceProfileModule.validateVoiceProfile(), ANALYSIS_LIMIT_MS);

let deletions = 0;

const VoiceProfileDeletedError = createCustomError('VoiceProfileDeletedError');

/** A profile that was deleted while it was still on its way doesn't come to stay. */
async function storeUnlessDeleted(
  store: () => Promise<void>,
  remove: () => Promise<boolean>,
): Promise<void> {
  const deletionsBefore = deletions;
  await store();
  if (deletions === deletionsBefore) return;
  await remove();
  throw new VoiceProfileDeletedError();
}

export const storeVoiceProfile = () =>
  timeout(
    storeUnlessDeleted(async () => {
      // Until the enrolment has succeeded: if the application ends before, the next start deletes it.
      await setIsEnrollmentUnfinished(true);
      await VoiceProfileModule.storeVoiceProfile();
    }, VoiceProfileModule.deleteVoiceProfileFromStorage),
    PROFILE_LIMIT_MS,
  );

export const storeVoiceProfileForAccessory = () =>
  timeout(
    storeUnlessDeleted(
      VoiceProfileModule.storeVoiceProfileForAccessory,
      VoiceProfileModule.deleteVoiceProfileFromStorageForAccessory,
    ),
    PROFILE_LIMIT_MS,
  );

export const hasVoiceProfileInStorage = () => VoiceProfileModule.hasVoiceProfileInStorage();
export const hasVoiceProfileInStorageForAccessory = () =>
  VoiceProfileModule.hasVoiceProfileInStorageForAccessory();

/** Whether it is gone from the band, or will be at the next connection. */
async function deleteFromBand(): Promise<boolean> {
  if (!(await hasVoiceProfileInStorageForAccessory())) return true;
  const isGone = await VoiceProfileModule.deleteVoiceProfileFromStorageForAccessory();
  log.info(`deleteVoiceProfileFromStorageForAccessory returned ${isGone}`);
  return isGone;
}

async function deleteFromPhone(): Promise<boolean> {
  const isGone = await VoiceProfileModule.deleteVoiceProfileFromStorage();
  log.info(`deleteVoiceProfileFromStorage returned ${isGone}`);
  return isGone;
}

/** Tries both places, whatever becomes of the first. Answers whether it is gone from both. */
export async function deleteFromBandAndPhone(): Promise<boolean> {
  deletions += 1;
  let isGone = true;
  for (const deleteThere of [deleteFromBand, deleteFromPhone]) {
    try {
      isGone = (await timeout(deleteThere(), PROFILE_LIMIT_MS)) && isGone;
    } catch (error) {
      log.error(`A voice profile stays where it is: ${describeError(error)}`);
      isGone = false;
    }
  }
  return isGone;
}

/** For developers. */
export const mockVoiceProfileInStorage = () => VoiceProfileModule.mockVoiceProfileInStorage();
