import { startWith, switchMap } from 'rxjs';

import {
  eatingPreferenceChanges,
  nutritionPreferencesClient,
  PreferenceNotFound,
} from '#nutrition/client';

/** Whether the person has no eating style yet. Rejects if it can't be read. */
export async function expectsFtue(): Promise<boolean> {
  try {
    await nutritionPreferencesClient.getEatingStyle();
    return false;
  } catch (error) {
    if (error instanceof PreferenceNotFound) return true;
    throw error;
  }
}

/**
 * Whether the person has no eating style yet, after each change. Emits nothing if it can't be read.
 */
export const ftueAnswers = eatingPreferenceChanges.pipe(
  startWith(undefined),
  switchMap(() => expectsFtue().catch(() => undefined)),
);
