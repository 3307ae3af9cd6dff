import { getFeatureTreatments, refreshFeatureTreatments } from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { DataManagementMetrics } from '../metrics';
import { log } from './log';
import { createSliceMemory } from './sliceMemory';

const LAUNCHED = 'T1';

/** The gates that were fetched again. Once has to do: the catalog may be the one that is behind. */
const getRefreshed = createSliceMemory(() => new Set<string>());

const refresh =
  DataManagementMetrics.decorateAsync('refreshFeatureGates')(refreshFeatureTreatments);

/** A page was made for other gates than the phone knows: so the phone fetches them again. */
export async function synchronizeFeatureGates(
  gates: Readonly<Record<string, boolean>> = {},
): Promise<void> {
  const refreshed = getRefreshed();
  const names = Object.keys(gates).filter((name) => !refreshed.has(name));
  if (names.length === 0) return;
  try {
    const features = names.map((name) => ({ name }));
    const { treatmentData } = await getFeatureTreatments({ features });
    const stale = names.filter((name) => (treatmentData[name] === LAUNCHED) !== gates[name]);
    if (stale.length === 0) return;

    for (const name of stale) refreshed.add(name);
    await refresh(stale);
  } catch (error) {
    log.warn(`The catalog's gates can't be compared: ${describeError(error)}`);
  }
}
