import { getState, useStoreSelector, type RootDomainState } from '#core/store';

import type { LabDomainState } from './labDomain';

function sliceOf({ labDomain }: RootDomainState): LabDomainState {
  if (!labDomain) throw new Error('The programs have no slice yet: the start clears it.');
  return labDomain;
}

/** Gives the present state of the programs' slice. */
export const getLabDomain = (): LabDomainState => sliceOf(getState());

/** Reads a value from the programs' slice. The component is redrawn when the value changes. */
export function useLabDomain<Value>(select: (labDomain: LabDomainState) => Value): Value {
  return useStoreSelector((state) => select(sliceOf(state)));
}
