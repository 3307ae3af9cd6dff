import { useUserProfileData } from '#platform/persons';

import { getRivuzeProfile, readLastProfile, type RivuzeProfile } from '../profile';
import { VbcLoader, type VbcLoaderProps } from './VbcLoader';

/**
 * Draws what its child gives for the person's profile: at once as it was known last, and then as
 * the service has it.
 */
export function VbcProfileLoader(props: Omit<VbcLoaderProps<RivuzeProfile>, 'load'>) {
  const lastProfile = readLastProfile(useUserProfileData());
  return <VbcLoader {...props} load={getRivuzeProfile} fallback={lastProfile ?? props.fallback} />;
}
