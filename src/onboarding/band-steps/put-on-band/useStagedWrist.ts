import { useEffect } from 'react';

import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { loadFetchUserProfile } from '#identity/profile';
import { logFailure, saveOobeProfileField } from '#onboarding/progress';

export type Wrist = 'Left' | 'Right';

const stagedWrist = ({ common }: RootDomainState) => common?.stagedOobe.profile.rosselWrist;

async function stageKnownWrist(): Promise<void> {
  if (stagedWrist(getState())) return;
  const fetchUserProfile = await loadFetchUserProfile();
  const { rosselWrist } = await fetchUserProfile();
  if (!rosselWrist || stagedWrist(getState())) return;
  await saveOobeProfileField('rosselWrist', rosselWrist, 'accepted');
}

/** The chosen wrist. Until then, it's the one on which people wore their band before they signed out. */
export function useStagedWrist(): Wrist {
  useEffect(() => void stageKnownWrist().catch(logFailure('Reading the known wrist')), []);
  return useStoreSelector(stagedWrist) ?? 'Left';
}
