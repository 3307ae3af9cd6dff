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

/** With a new voice the band forgets the hours of the last one, so these follow. */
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

/** Answers whether the band listens for the current person, or null where nobody expects it to. */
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
  // One that can't be asked is compared again when it's back.
  if (isEnrolled === false && isListening) await silenceBand();
  if (!isEnrolled || !(await isAccessoryEnrollmentAvailable())) return null;
  ensureSamePerson();
  if (hasOwnVoice && isListening !== false && !isScheduleOwed) return true;
  return isListening !== undefined && teachBand(ensureSamePerson);
}

const inTurn = createSerialQueue();

/**
 * Has the band listen for the current person, and for nobody else. It may have been reset, replaced
 * or lent since it last did, or paired after an enrolment by phone. Never rejects.
 */
export const matchBand = (): Promise<void> =>
  inTurn(async () => {
    const ensureSamePerson = createPersonCheck();
    try {
      const isIntended = await compare(ensureSamePerson);
      ensureSamePerson();
      dispatch(verrinDomainActionCreators.setDeviceAudioCaptureIntended(isIntended));
    } catch (error) {
      // Their own comparison follows.
      if (error instanceof PersonChangedError) return;
      log.error(`Nobody can tell for whom the band listens: ${describeError(error)}`);
    }
  });
