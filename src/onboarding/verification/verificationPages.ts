import type { PageTable } from '#core/manifest';
import { appDomainTrackAnalytics as track } from '#platform/analytics';

import { OTPCodeVerificationPage } from './pages/OTPCodeVerificationPage';
import { OTPSignUpPage } from './pages/OTPSignUpPage';
import { OTPTooManyAttemptsPage } from './pages/OTPTooManyAttemptsPage';

export const verificationPages: PageTable = {
  OTPSignUp: { screen: track('oobe_profile_sign_up')(OTPSignUpPage) },
  OTPVerify: { screen: track('oobe_profile_verification')(OTPCodeVerificationPage) },
  OTPLockout: {
    screen: track('oobe_profile_lockout')(OTPTooManyAttemptsPage),
    options: { gestureEnabled: false },
  },
};
