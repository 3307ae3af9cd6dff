import type { RootDomainState } from '#core/store';

import { log } from './log';
import type { SideOfBed } from './settings-service/settingValues';

// The slice itself stands beside the domain's manifest, as every start needs it.

/** Nothing before the first of the slice's actions. */
const getNocturoStore = (state: RootDomainState) => state.nocturoDomain;

export function getSideOfBedInfo(state: RootDomainState): SideOfBed | undefined {
  log.info('Reading the side of bed from the store');
  return getNocturoStore(state)?.SIDE_OF_BED_INFO;
}
