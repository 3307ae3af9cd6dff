import { getState, useStoreSelector, type RootDomainState } from '#core/store';

import type { LabDomainState } from './labDomain';

function sliceOf({ labDomain }: RootDomainState): LabDomainState {
  if (!labDomain) throw new Error('The programs have no slice yet: the start clears it.');
  return labDomain;
}

/** The programs' slice as it is now. */
export const getLabDomain = (): LabDomainState => sliceOf(getState());

/** Reads from the programs' slice, and redraws when what it read is another value. */
export function useLabDomain<Value>(select: (labDomain: LabDomainState) => Value): Value {
  return useStoreSelector((state) => select(sliceOf(state)));
}
