import type { ReactNode } from 'react';

import { navigate, useIsPageFocused, usePageHandle } from '#core/navigation';
import { DeferredTimeRendering } from '#ui/layout';

import type { RivuzeProfile } from '../../common';
import { ProfileRestrictionModal } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import { findRestriction, isScannable, type ScannableProfile } from './ScannableProfile';

/**
 * Waits after the person comes back from their profile, which has usually been loaded again by
 * then.
 */
const RELOAD_MS = 600;

interface ProfileRestrictionGateProps {
  profile: RivuzeProfile;
  children: (profile: ScannableProfile) => ReactNode;
}

/** Says what a scan needs and the profile lacks. The person can add it or go back. */
export function ProfileRestrictionGate({ profile, children }: ProfileRestrictionGateProps) {
  const { goBack } = usePageHandle();
  const isInFront = useIsPageFocused();
  if (isScannable(profile)) return children(profile);

  return (
    <>
      <ScanSetupScreen title={vbcLocalization('vbc_first_time_user_experience_title')} />
      {isInFront && (
        <DeferredTimeRendering delayMs={RELOAD_MS}>
          <ProfileRestrictionModal
            visible
            profileRestrictionType={findRestriction(profile) ?? 'age'}
            onDismiss={goBack}
            onOpenProfile={() => navigate('ProfilePage')}
          />
        </DeferredTimeRendering>
      )}
    </>
  );
}
