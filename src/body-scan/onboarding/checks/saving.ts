import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import { requestFeedReload } from '#home/feed';
import { Unit } from '#platform/health-data';
import {
  type ProfileChange,
  type ProfileItem,
  userProfileContextValueBehaviorSubject,
} from '#platform/persons';
import { createLogger, describeError } from '#platform/utilities';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { addManualWeight } from '../../history';
import { vbcLocalization } from '../../strings';
import { confirmWeight } from './confirmedWeight';
import type { ScannableProfile } from './ScannableProfile';

const log = createLogger('VbcProfile');

function tellOfFailure(error: unknown): false {
  log.error(`What was picked isn't saved: ${describeError(error)}`);
  toastApi.showToast({
    toastID: 'vbc_profile_save_error',
    toastCategory: 'body',
    toastType: 'error',
    text: describeFailure(error, vbcLocalization('vbc_profile_save_error')),
    error,
  });
  return false;
}

/**
 * Saves a change of the profile. Tells whether that has worked. If not, the person has been told.
 */
export async function saveInProfile(change: ProfileChange, item: ProfileItem): Promise<boolean> {
  try {
    const { updateUserProfile } = userProfileContextValueBehaviorSubject.getValue();
    return await updateUserProfile([change], item);
  } catch (error) {
    return tellOfFailure(error);
  }
}

/** Saves a weight. The result is that of `saveInProfile`. */
export async function saveWeight(weightInKg: number): Promise<boolean> {
  const isSaved = await saveInProfile({ type: 'weight', value: weightInKg }, 'Weight');
  if (isSaved) await confirmWeight(weightInKg);
  return isSaved;
}

/**
 * Saves a weight in the scan history, and so in the profile. The result is that of `saveInProfile`.
 */
export async function saveManualWeight(
  { ageInYears, gender, heightMeters }: ScannableProfile,
  weightInKg: number,
): Promise<boolean> {
  const time = DateTime.now().toISO();
  try {
    await addManualWeight({
      vbcSessionId: uuid(),
      startTime: time,
      endTime: time,
      userMetadata: { sex: gender, ageInYears, heightMeters, weightKg: weightInKg },
      bmi: { amount: weightInKg / heightMeters ** 2, unit: Unit.Scalar },
    });
  } catch (error) {
    return tellOfFailure(error);
  }
  await confirmWeight(weightInKg);
  requestFeedReload({ domain: 'Body' });
  return true;
}

/**
 * Says that a weight is saved. Call this after the last question, as the message would cover it.
 */
export function tellOfSavedWeight(): void {
  toastApi.showToast({
    toastID: 'vbc_weight_saved',
    toastCategory: 'body',
    toastType: 'success',
    text: vbcLocalization('vbc_weight_saved'),
  });
}
