import { navigateByName, navigateTopLevel } from '#core/navigation';

/** Stands in for that of `#onboarding/entry`. */
export async function navigateToOOBE(mode: 'FULL_ONBOARDING' | 'REPAIR'): Promise<void> {
  if (mode === 'FULL_ONBOARDING') navigateTopLevel('TopLevelOobe');
  else navigateByName('Start');
}
