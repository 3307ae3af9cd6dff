import { createPersonMemory } from '#platform/authentication';
import { accessChanges } from '#platform/configuration';

import type { Assignments } from './fetchAssignments';

type Access = Pick<Assignments, 'programs' | 'pools' | 'accessTypes'>;

const describe = ({ programs, pools, accessTypes }: Access) =>
  JSON.stringify([programs, pools, accessTypes]);

/** A check that had no answer yet has said no. */
const memory = createPersonMemory(() => ({
  told: describe({ programs: [], pools: [], accessTypes: [] }),
}));

/** Has the screens ask again, if the account's access isn't what it was. */
export function publishAccess(access: Access): void {
  const known = memory.get();
  const description = describe(access);
  if (description === known.told) return;

  known.told = description;
  accessChanges.next();
}
