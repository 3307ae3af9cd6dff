import { setHasUserCompletedLastOobe, setSkipOobeStatus } from '#connectivity/onboarding-status';
import { loadWhenShown, placeholderManifest, type DomainManifest } from '#core/manifest';

export const rivuzeOnboardingShellManifest: DomainManifest = {
  ...placeholderManifest('RivuzeOnboardingShell'),
  // The first onboarding shows this page too, as its top-level route.
  pages: { Start: { screen: loadWhenShown(() => import('./OnboardingStandIn')) } },
  lifecycleHandler: {
    onLogout: () => Promise.all([setHasUserCompletedLastOobe(false), setSkipOobeStatus(false)]),
  },
};
