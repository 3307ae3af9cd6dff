import { navigateTopLevel } from '#core/navigation';
import { userProfileContextValueBehaviorSubject } from '#platform/persons';

import { loadOta, loadProgress } from './lazyRooms';
import { navigateToOobeStart } from './startRoute';

type RerunMode = 'RESET' | 'REPAIR' | 'ADD_OR_CHANGE_DEVICE';

export type OobeEntryMode = 'FULL_ONBOARDING' | RerunMode | 'DEBUG';

const COUNTERS = {
  FULL_ONBOARDING: 'startOOBEFull',
  RESET: 'startOOBEReset',
  REPAIR: 'startOOBERepair',
  ADD_OR_CHANGE_DEVICE: 'startOOBEAddOrChangeDevice',
};

async function countStart(mode: keyof typeof COUNTERS): Promise<void> {
  (await loadProgress()).onboardingMetricsRecorder.recordCounter(COUNTERS[mode], 'Count');
}

/**
 * Fills in the profile of people who are already set up, so that they aren't asked again. None of
 * it counts as entered in this run. Answers from an earlier run that weren't sent yet are kept.
 */
async function prefillProfile(mode: RerunMode): Promise<void> {
  const progress = await loadProgress();
  const { userProfile } = userProfileContextValueBehaviorSubject.getValue();
  const hasProfile = Object.values(userProfile).some((value) => value != null);

  progress.onboardingMetricsRecorder.recordCounter(
    'fetchUserProfile',
    `${mode}.Success`,
    Number(hasProfile),
  );
  if (!hasProfile) {
    progress.OnboardingPlatformLog.error(
      '[navigateToOOBE] failure while fetching saved OOBE profile. Navigating with empty profile',
    );
  } else {
    progress
      .saveOobeProfile(userProfile)
      .catch(progress.logFailure('Storing the pre-filled profile'));
  }
}

async function prepareRerun(mode: RerunMode): Promise<void> {
  const [{ forgetOobeRun }, { oobeOtaManager, setOptionalOtaAccepted }] = await Promise.all([
    loadProgress(),
    loadOta(),
  ]);
  // The progress of an earlier run is deleted, as the restore would otherwise skip device
  // selection.
  await Promise.all([forgetOobeRun(), setOptionalOtaAccepted(false)]);
  oobeOtaManager.reset();
  await prefillProfile(mode);
}

/**
 * Opens onboarding. For a second run, it rejects and opens nothing if the last run's progress can't
 * be deleted. Home isn't affected: leaving onboarding, or a restart, leads back there.
 */
export async function navigateToOOBE(mode: OobeEntryMode): Promise<void> {
  switch (mode) {
    case 'FULL_ONBOARDING':
      navigateTopLevel('TopLevelOobe');
      return countStart(mode);
    case 'RESET':
    case 'REPAIR':
    case 'ADD_OR_CHANGE_DEVICE':
      await prepareRerun(mode);
      navigateToOobeStart();
      return countStart(mode);
    case 'DEBUG':
      return navigateToOobeStart();
  }
}
