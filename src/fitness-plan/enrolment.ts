import { isPfpEnabled } from './planPhase';

/** Whether the person has a fitness plan that is running. What can't be found out is a no. */
export async function isPfpUser(): Promise<boolean> {
  try {
    if (!(await isPfpEnabled())) return false;
    return await (await import('#fitness-plan/data')).safelyCheckUserHasActivePlan();
  } catch {
    return false;
  }
}

// Not built yet: both answer no until the questionnaires are there.

/** Whether onboarding asks for the person's wellness objectives. */
export function isWobEnabledInOobe(): Promise<boolean> {
  return Promise.resolve(false);
}

/** Whether the settings offer to change them. */
export function isWobEnabledInAppSettings(): Promise<boolean> {
  return Promise.resolve(false);
}
