import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const ACCEPTED_KEY = 'OobeOptionalOtaAccepted';
const HOPS_KEY = 'OobeOtaNumberOfHopsDone';

/**
 * Whether the person has chosen "update now". It's stored, so that they aren't asked again after a
 * restart.
 */
export async function getOptionalOtaAccepted(): Promise<boolean> {
  return (await readStoredJson(ACCEPTED_KEY, v.boolean())) ?? false;
}

export function setOptionalOtaAccepted(isAccepted: boolean): Promise<void> {
  return RivuzePersistentStorage.setItem(ACCEPTED_KEY, JSON.stringify(isAccepted));
}

/** The number of hops that were completed during onboardings on this phone. */
export async function getNumberOfHopsDone(): Promise<number> {
  return (await readStoredJson(HOPS_KEY, v.number())) ?? 0;
}

export async function increaseNumberOfHopsDone(): Promise<void> {
  const hops = await getNumberOfHopsDone();
  await RivuzePersistentStorage.setItem(HOPS_KEY, JSON.stringify(hops + 1));
}
