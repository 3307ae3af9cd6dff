import { dispatch, getState } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { Authentication, createPersonMemory, rememberPerson } from '#platform/authentication';
import { isFeatureUnlocked } from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { AccessoryEnrollmentFeature } from '../../features';
import { verrinDomainActionCreators } from '../../store';
import {
  getEnrollmentStatusFromStorage,
  getIsEnrollmentUnfinished,
  isStoredDeviceToneCapable,
  removeShouldDismissLiveBannerFromStorage,
  removeShouldDismissScheduleBannerFromStorage,
  setEnrollmentStatusToStorage,
  setIsEnrollmentUnfinished,
  silenceBand,
  UserSettings,
} from '../band';
import {
  deleteFromBandAndPhone,
  hasVoiceProfileInStorage,
  hasVoiceProfileInStorageForAccessory,
  log,
} from './voiceProfileStore';

const { setEnrollmentStatus } = verrinDomainActionCreators;

/**
 * Whether the band listens to an enrollment, and not the phone. Rejects if the band's model can't
 * be read.
 */
export const isAccessoryEnrollmentAvailable = async (): Promise<boolean> =>
  (await isFeatureUnlocked(AccessoryEnrollmentFeature)) &&
  (await isStoredDeviceToneCapable()) === true;

async function clearSettings(): Promise<void> {
  try {
    await UserSettings.clearAllUserSettings();
    log.info('Cleared the user settings after voice profile deletion.');
  } catch (error) {
    log.error(`The user settings outlive the voice profile: ${describeError(error)}`);
  }
}

/** Tells the band. If it is away or refuses, it is compared again when it's back. */
async function tellBand(): Promise<void> {
  try {
    if (await isStoredDeviceToneCapable()) await silenceBand();
  } catch (error) {
    log.warn(`The band has yet to hear that it listens to nobody: ${describeError(error)}`);
  }
}

/**
 * Deletes the voice profile from band and phone, with all data that depends on it, and answers
 * whether it is gone from both. It never rejects.
 */
export async function deleteVoiceProfileFromStorage(): Promise<boolean> {
  log.info('Attempting voice profile deletion from native storage...');
  const isSamePerson = rememberPerson();
  if (!(await deleteFromBandAndPhone())) return false;
  // The remaining steps would affect the next person.
  if (!isSamePerson()) return true;

  log.info('Voice Profile deletion successful - setting enrollment status to false.');
  dispatch(setEnrollmentStatus(false));
  void tellBand();
  await Promise.all([
    setEnrollmentStatusToStorage(false),
    clearSettings(),
    setIsEnrollmentUnfinished(false),
    removeShouldDismissScheduleBannerFromStorage(),
    removeShouldDismissLiveBannerFromStorage(),
  ]);
  // Home and the hub then invite the person to enroll again.
  requestFeedReload({ domain: 'Tone' });
  return true;
}

/**
 * Reads whether the person is enrolled. The remains of an interrupted enrollment or deletion don't
 * count, and are deleted.
 */
async function readEnrollmentStatus() {
  const [isUnfinished, isOnPhone, isOnBand] = await Promise.all([
    getIsEnrollmentUnfinished(),
    hasVoiceProfileInStorage(),
    hasVoiceProfileInStorageForAccessory(),
  ]);
  const isEnrolled = isOnPhone && !isUnfinished;
  return { isEnrolled, isLeftOver: !isEnrolled && (isOnPhone || isOnBand) };
}

async function fillStatus(): Promise<void> {
  const isSamePerson = rememberPerson();
  const isOver = () =>
    !isSamePerson() || typeof getState().verrinDomain?.enrollment.enrollmentStatus === 'boolean';
  if (isOver()) return;

  try {
    // After a sign-out there is no current person, so there is no status.
    if ((await Authentication.getCurrentPersonId()) === null) return;
    const { isEnrolled, isLeftOver } = await readEnrollmentStatus();
    if (isOver()) return;
    dispatch(setEnrollmentStatus(isEnrolled));
    if (isLeftOver) void deleteVoiceProfileFromStorage();
    else await setEnrollmentStatusToStorage(isEnrolled);
  } catch (error) {
    log.error(`The phone didn't tell whether it knows the voice: ${describeError(error)}`);
    const remembered = await getEnrollmentStatusFromStorage();
    if (remembered !== null && !isOver()) dispatch(setEnrollmentStatus(remembered));
  }
}

const filling = createPersonMemory<Promise<void> | null>(() => null);

/** Settles once the store has the person's enrollment status. It stays null if it can't be read. */
export function ensureEnrollmentStatusInStatum(): Promise<void> {
  const begun = filling.get();
  if (begun) return begun;
  const own = fillStatus().finally(() => {
    if (filling.get() === own) filling.set(null);
  });
  filling.set(own);
  return own;
}
