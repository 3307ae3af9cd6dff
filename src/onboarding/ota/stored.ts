import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const ACCEPTED_KEY = 'OobeOptionalOtaAccepted';
const HOPS_KEY = 'OobeOtaNumberOfHopsDone';

/** Who has said "update now" isn't asked again after a restart. */
export async function getOptionalOtaAccepted(): Promise<boolean> {
  return (await readStoredJson(ACCEPTED_KEY, v.boolean())) ?? false;
}

export function setOptionalOtaAccepted(isAccepted: boolean): Promise<void> {
  return RivuzePersistentStorage.setItem(ACCEPTED_KEY, JSON.stringify(isAccepted));
}

/** All hops that onboarding has seen completed on this phone. */
export async function getNumberOfHopsDone(): Promise<number> {
  return (await readStoredJson(HOPS_KEY, v.number())) ?? 0;
}

export async function increaseNumberOfHopsDone(): Promise<void> {
  const hops = await getNumberOfHopsDone();
  await RivuzePersistentStorage.setItem(HOPS_KEY, JSON.stringify(hops + 1));
}
