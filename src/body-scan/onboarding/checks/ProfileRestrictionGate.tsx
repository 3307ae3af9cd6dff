import type { ReactNode } from 'react';

import { navigate, useIsPageFocused, usePageHandle } from '#core/navigation';
import { DeferredTimeRendering } from '#ui/layout';

import type { RivuzeProfile } from '../../common';
import { ProfileRestrictionModal } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import { findRestriction, isScannable, type ScannableProfile } from './ScannableProfile';

/** For who comes back from their profile: by then it has usually been loaded again. */
const RELOAD_MS = 600;

interface ProfileRestrictionGateProps {
  profile: RivuzeProfile;
  children: (profile: ScannableProfile) => ReactNode;
}

/** Whose profile lacks what a result needs is told so, and can add it or go back. */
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
