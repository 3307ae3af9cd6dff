import type { ProgramComponentsById, UserExperimentWrapper } from '#programs/base';

import { getBatchProgramComponentsMap } from '../services';

/** Lists the ids of all programs, each once. */
export const programIdsOf = (wrappers: readonly UserExperimentWrapper[] = []): string[] =>
  [...new Set(wrappers.map((one) => one.userExperimentInstance.experimentId))].toSorted();

/**
 * Gives the components of these programs only. Known ones aren't loaded again unless they're
 * outdated, and stay even if the catalog drops the program. If nothing changes, it gives the same
 * object.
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
