import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { oobeResetDevice } from '#onboarding/entry';
import { forgetUnprovenPerson } from '#platform/persons';

async function forgetProgress(): Promise<void> {
  const { clearOobeSavedProfile, forgetOobeRun } = await import('#onboarding/progress');
  await Promise.all([clearOobeSavedProfile(), forgetOobeRun(), forgetUnprovenPerson()]);
}

export const rivuzeOnboardingShellManifest: DomainManifest = {
  name: 'RivuzeOnboardingShell',
  pages: {
    // The page of a repeated onboarding. The first one also shows it, as its top-level route.
    Start: {
      screen: loadWhenShown(async () => ({
        default: (await import('./start/createOOBEWorkflow')).createOOBEWorkflow(),
      })),
      // The page holds work, as a device is being set up.
      holdsWork: true,
    },
    OnboardingDeviceDisconnectedPage: {
      screen: loadWhenShown(() => import('./devices/DeviceDisconnectedPage')),
    },
  },
  debugPages: {
    OobeDebugPage: { screen: loadWhenShown(() => import('./devices/developer/OobeDebugPage')) },
    OnboardingOTAStatusPage: { screen: loadWhenShown(() => import('./ota-pages/OTAStatusView')) },
  },
  async prepare() {
    (await import('#onboarding/devices')).registerDeviceConnectionStateMachine();
  },
  lifecycleHandler: {
    onLogout: () => Promise.all([oobeResetDevice(), forgetProgress()]),
  },
};
