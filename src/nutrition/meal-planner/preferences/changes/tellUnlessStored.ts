import { holdPerson } from '#nutrition/client';

import { tellFailure } from '../../menu/tellFailure';

/** Answers whether a change of preferences was made. If not, a toast tells the one who made it. */
export async function tellUnlessStored(change: Promise<void>): Promise<boolean> {
  const ensureSamePerson = holdPerson();
  const isStored = await change.then(
    () => true,
    () => false,
  );
  if (isStored) return true;

  try {
    ensureSamePerson();
  } catch {
    return false;
  }
  await tellFailure(change, 'change_preferences_failed');
  return false;
}
