import { VoiceProfileModule } from '#native';
import {
  createCustomError,
  createLogger,
  describeError,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  TIME_OUT,
  timeout,
  TimeoutError,
} from '#platform/utilities';

import { setIsEnrollmentUnfinished } from '../band';

// Functions for voice profiles. They reject with a `TimeoutError` after their limits.

export const log = createLogger('VoiceProfileStore');

const BAND_LIMIT_MS = 10 * ONE_SECOND_MS;
/** The limit for reading a prompt. Even slow readers have finished by then. */
const READING_LIMIT_MS = 3 * ONE_MINUTE_MS;
/** The limit for the phone's analysis of the readings. Some phones take over half a minute. */
const ANALYSIS_LIMIT_MS = 3 * ONE_MINUTE_MS;
/** The limit for storing or deleting a profile, on the phone or the band. */
const PROFILE_LIMIT_MS = 30 * ONE_SECOND_MS;

/** Whether the band should listen to an enrollment, by the latest request. */
let isBandWanted = false;
let stopping: Promise<void> = Promise.resolve();

async function enterEnrolment(): Promise<void> {
  await VoiceProfileModule.startEnrollingVoiceForAccessory();
  // The band may have been asked to stop before it had begun.
  if (!isBandWanted) await VoiceProfileModule.stopEnrollingVoiceForAccessory();
}

/** Settles once the band listens. Always ask it to stop afterwards, even after a failure. */
export async function startEnrollingVoiceForAccessoryWithTimeout(): Promise<void> {
  isBandWanted = true;
  // Otherwise, the earlier stop would end the new enrollment.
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
/** Deletes the recordings of the prompts. */
export const deleteAudioArtifactsFromStorage = () =>
  VoiceProfileModule.deleteAudioArtifactsFromStorage();

/** Listens to a reading. Settles once it has produced that many embeddings. */
export async function startEnrollingVoice(requiredNumEmbeddings: number): Promise<void> {
  try {
    await timeout(VoiceProfileModule.startEnrollingVoice(requiredNumEmbeddings), READING_LIMIT_MS);
  } catch (error) {
    if (error instanceof TimeoutError) await stopEnrollingVoice();
    throw error;
  }
}

/**
 * Waits for a step between the readings and a stored profile. In the background, the phone may
 * suspend the step, and runs no timers: so this counts seconds, and the time away as one of them.
 */
function whenMade<Result>(step: Promise<Result>, limitMs: number): Promise<Result> {
  return new Promise((resolve, reject) => {
    let leftMs = limitMs;
    const timer = setInterval(() => {
      leftMs -= ONE_SECOND_MS;
      if (leftMs > 0) return;
      clearInterval(timer);
      reject(new TimeoutError(TIME_OUT));
    }, ONE_SECOND_MS);
    step.finally(() => clearInterval(timer)).then(resolve, reject);
  });
}

export const createVoiceProfile = () =>
  whenMade(VoiceProfileModule.createVoiceProfile(), ANALYSIS_LIMIT_MS);
/** Checks whether the profile can distinguish this voice from others. */
export const validateVoiceProfile = () =>
  whenMade(VoiceProfileModule.validateVoiceProfile(), ANALYSIS_LIMIT_MS);

let deletions = 0;

const VoiceProfileDeletedError = createCustomError('VoiceProfileDeletedError');

/** Stores a profile, unless it was deleted while that was under way. */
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
  whenMade(
    storeUnlessDeleted(async () => {
      // This mark stays until the enrollment has succeeded. If the application ends before that,
      // the next start deletes the profile.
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

/**
 * Deletes the profile from the band. Answers whether it is gone, or will be at the next connection.
 */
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

/**
 * Deletes the profile from both places, even if the first fails. Answers whether it is gone from
 * both.
 */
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

/** Stores a made-up profile, for developers. */
export const mockVoiceProfileInStorage = () => VoiceProfileModule.mockVoiceProfileInStorage();
