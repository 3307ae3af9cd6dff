import type { ProgramComponentsById, UserExperimentWrapper } from '#programs/base';

import { getBatchProgramComponentsMap } from '../services';

/** Of all programs in a list, each once. */
export const programIdsOf = (wrappers: readonly UserExperimentWrapper[] = []): string[] =>
  [...new Set(wrappers.map((one) => one.userExperimentInstance.experimentId))].toSorted();

/**
 * The components of these programs and of no others. What is held isn't asked for again unless it's
 * outdated, and outlasts the program's place in the catalog. With nothing to change, the answer is
 * what is held.
 */
export async function getUpdatedProgramComponents(
  callerId: string,
  held: ProgramComponentsById,
  programIds: readonly string[],
  isOutdated: boolean,
): Promise<ProgramComponentsById> {
  const missing = programIds.filter((id) => isOutdated || !Object.hasOwn(held, id));
  if (missing.length === 0 && programIds.length === Object.keys(held).length) return held;

  const filterParams = missing.map((id) => ({ type: id, value: '' }));
  const loaded =
    missing.length === 0 ? {} : await getBatchProgramComponentsMap(callerId, { filterParams });
  const all = new Map(Object.entries({ ...held, ...loaded }));
  return Object.fromEntries(
    programIds.flatMap((id) => {
      const components = all.get(id);
      return components ? [[id, components]] : [];
    }),
  );
}
