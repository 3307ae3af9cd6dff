import type { RootDomainState } from '#core/store';

import { log } from './log';
import type { SideOfBed } from './settings-service/settingValues';

// Reads the domain's slice. The slice itself is beside the manifest, because every start needs it.

/** The slice. Undefined before its first action. */
const getNocturoStore = (state: RootDomainState) => state.nocturoDomain;

export function getSideOfBedInfo(state: RootDomainState): SideOfBed | undefined {
  log.info('Reading the side of bed from the store');
  return getNocturoStore(state)?.SIDE_OF_BED_INFO;
}
