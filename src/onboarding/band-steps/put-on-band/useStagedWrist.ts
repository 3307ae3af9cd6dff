import { useEffect } from 'react';

import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { loadFetchUserProfile } from '#identity/profile';
import { logFailure, saveOobeProfileField } from '#onboarding/progress';

export type Wrist = 'Left' | 'Right';

const stagedWrist = ({ common }: RootDomainState) => common?.stagedOobe.profile.rosselWrist;

export const useStagedWrist = (): Wrist => useStoreSelector(stagedWrist) ?? 'Left';

async function stageKnownWrist(): Promise<void> {
  if (stagedWrist(getState())) return;
  const fetchUserProfile = await loadFetchUserProfile();
  const { rosselWrist } = await fetchUserProfile();
  if (!rosselWrist || stagedWrist(getState())) return;
  await saveOobeProfileField('rosselWrist', rosselWrist, 'accepted');
}

/** Suggests the wrist on which people wore their band until they signed out. */
export function useKnownWrist(): void {
  useEffect(() => void stageKnownWrist().catch(logFailure('Reading the known wrist')), []);
}
