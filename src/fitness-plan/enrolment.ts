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
