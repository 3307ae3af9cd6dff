import { createPersonMemory } from '#platform/authentication';
import { accessChanges } from '#platform/configuration';

import type { Assignments } from './fetchAssignments';

type Access = Pick<Assignments, 'programs' | 'pools' | 'accessTypes'>;

const describe = ({ programs, pools, accessTypes }: Access) =>
  JSON.stringify([programs, pools, accessTypes]);

/** The last known access. At first it is empty, because checks without an answer have said no. */
const memory = createPersonMemory(() => ({
  told: describe({ programs: [], pools: [], accessTypes: [] }),
}));

/** Makes the screens check again, if the account's access has changed. */
export function publishAccess(access: Access): void {
  const known = memory.get();
  const description = describe(access);
  if (description === known.told) return;

  known.told = description;
  accessChanges.next();
}
