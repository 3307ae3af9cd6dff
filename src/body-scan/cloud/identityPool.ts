import { fetchRemoteConfig } from '../common';

/** Gives the identity pool whose credentials open the sessions' temporary storage. */
export async function fetchEasIdenzaPool() {
  const { EASIdenzaPoolId, EASIdenzaPoolRegion } = await fetchRemoteConfig();
  return { idenzaPoolId: EASIdenzaPoolId, idenzaPoolRegion: EASIdenzaPoolRegion };
}
