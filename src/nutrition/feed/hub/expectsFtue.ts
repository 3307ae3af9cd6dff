import { startWith, switchMap } from 'rxjs';

import {
  eatingPreferenceChanges,
  nutritionPreferencesClient,
  PreferenceNotFound,
} from '#nutrition/client';

/** Whether the person has no eating style yet. Rejects while nobody can tell. */
export async function expectsFtue(): Promise<boolean> {
  try {
    await nutritionPreferencesClient.getEatingStyle();
    return false;
  } catch (error) {
    if (error instanceof PreferenceNotFound) return true;
    throw error;
  }
}

/** The same from now on, and nothing while nobody can tell. */
export const ftueAnswers = eatingPreferenceChanges.pipe(
  startWith(undefined),
  switchMap(() => expectsFtue().catch(() => undefined)),
);
