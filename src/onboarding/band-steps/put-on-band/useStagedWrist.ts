import { useStoreSelector } from '#core/store';

export type Wrist = 'Left' | 'Right';

export function useStagedWrist(): Wrist {
  return useStoreSelector(({ common }) => common?.stagedOobe.profile.rosselWrist) ?? 'Left';
}
