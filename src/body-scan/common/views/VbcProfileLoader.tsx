import { useUserProfileData } from '#platform/persons';

import { getRivuzeProfile, readLastProfile, type RivuzeProfile } from '../profile';
import { VbcLoader, type VbcLoaderProps } from './VbcLoader';

/**
 * Draws what its child gives for the person's profile: at once with the last known one, and again
 * with the service's.
 */
export function VbcProfileLoader(props: Omit<VbcLoaderProps<RivuzeProfile>, 'load'>) {
  const lastProfile = readLastProfile(useUserProfileData());
  return <VbcLoader {...props} load={getRivuzeProfile} fallback={lastProfile ?? props.fallback} />;
}
