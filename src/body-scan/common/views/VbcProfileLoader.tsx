import { getRivuzeProfile, type RivuzeProfile } from '../profile';
import { VbcLoader, type VbcLoaderProps } from './VbcLoader';

/** Draws what its child gives for the person's profile, once that is there. */
export function VbcProfileLoader(props: Omit<VbcLoaderProps<RivuzeProfile>, 'load'>) {
  return <VbcLoader {...props} load={getRivuzeProfile} />;
}
