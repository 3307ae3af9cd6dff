import { dispatch, getState } from '#core/store';
import { createPersonCheck, PersonChangedError } from '#platform/authentication';
import { createSerialQueue, describeError } from '#platform/utilities';

import { verrinDomainActionCreators } from '../../store';
import {
  getIsScheduleOwed,
  isAccessoryInEnrolledState,
  isStoredDeviceToneCapable,
  sendScheduleAgain,
  setIsScheduleOwed,
  silenceBand,
} from '../band';
import { ensureEnrollmentStatusInStatum, isAccessoryEnrollmentAvailable } from './enrollmentStatus';
import {
  hasVoiceProfileInStorageForAccessory,
  log,
  storeVoiceProfileForAccessory,
} from './voiceProfileStore';

/** Sends the voice to the band, and then the schedule, which the band forgets with a new voice. */
async function teachBand(ensureSamePerson: () => void): Promise<boolean> {
  try {
    await setIsScheduleOwed(true);
    ensureSamePerson();
    await storeVoiceProfileForAccessory();
    ensureSamePerson();
    await sendScheduleAgain();
    ensureSamePerson();
    await setIsScheduleOwed(false);
    return true;
  } catch (error) {
    log.error(`The band doesn't listen for its wearer: ${describeError(error)}`);
    return false;
  }
}

/**
 * Compares the band with the person's status. Answers whether it listens for them, or null where it
 * isn't expected to.
 */
async function compare(ensureSamePerson: () => void): Promise<boolean | null> {
  if (!(await isStoredDeviceToneCapable())) return null;
  await ensureEnrollmentStatusInStatum();
  const [isListening, hasOwnVoice, isScheduleOwed] = await Promise.all([
    isAccessoryInEnrolledState(),
    hasVoiceProfileInStorageForAccessory(),
    getIsScheduleOwed(),
  ]);
  ensureSamePerson();

  const isEnrolled = getState().verrinDomain?.enrollment.enrollmentStatus ?? null;
  // A band that can't be asked is compared again when it's back.
  if (isEnrolled === false && isListening) await silenceBand();
  if (!isEnrolled || !(await isAccessoryEnrollmentAvailable())) return null;
  ensureSamePerson();
  if (hasOwnVoice && isListening !== false && !isScheduleOwed) return true;
  return isListening !== undefined && teachBand(ensureSamePerson);
}

const inTurn = createSerialQueue();

/**
 * Makes the band listen for the current person, and for nobody else. It may have been reset,
 * replaced or lent since the last time, or paired after an enrollment by phone. Never rejects.
 */
export const matchBand = (): Promise<void> =>
  inTurn(async () => {
    const ensureSamePerson = createPersonCheck();
    try {
      const isIntended = await compare(ensureSamePerson);
      ensureSamePerson();
      dispatch(verrinDomainActionCreators.setDeviceAudioCaptureIntended(isIntended));
    } catch (error) {
      // The new person has their own comparison.
      if (error instanceof PersonChangedError) return;
      log.error(`Nobody can tell for whom the band listens: ${describeError(error)}`);
    }
  });
