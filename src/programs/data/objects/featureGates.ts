import { getFeatureTreatments, refreshFeatureTreatments } from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { measureData } from '../metrics';
import { createSliceMemory } from '../sliceMemory';
import { log } from './log';

const LAUNCHED = 'T1';

/** Gates that were fetched again. Once is enough, as it may be the catalog that is behind. */
const getRefreshed = createSliceMemory(() => new Set<string>());

type Gates = Readonly<Record<string, boolean>>;

const findStale = measureData('areFeatureGatesStale')(async (gates: Gates, names: string[]) => {
  const features = names.map((name) => ({ name }));
  const { treatmentData } = await getFeatureTreatments({ features });
  return names.filter((name) => (treatmentData[name] === LAUNCHED) !== gates[name]);
});

const refresh = measureData('refreshFeatureGates')(refreshFeatureTreatments);

const synchronize = measureData('synchronizeFeatureGates')(async (gates: Gates) => {
  const refreshed = getRefreshed();
  const names = Object.keys(gates).filter((name) => !refreshed.has(name));
  if (names.length === 0) return;
  const stale = await findStale(gates, names);
  if (stale.length === 0) return;

  for (const name of stale) refreshed.add(name);
  await refresh(stale);
});

/** Fetches the gates again if a page was made for others than the phone knows. */
export async function synchronizeFeatureGates(gates: Gates = {}): Promise<void> {
  try {
    await synchronize(gates);
  } catch (error) {
    log.warn(`The catalog's gates can't be compared: ${describeError(error)}`);
  }
}
