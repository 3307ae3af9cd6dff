import { type ComponentProps, useCallback, useEffect, useRef, useState } from 'react';

import {
  navigate,
  type PageHandle,
  type PageParams,
  usePageHandle,
  usePageParams,
} from '#core/navigation';
import { usePersonChanges } from '#platform/authentication';
import { type Gender, isGivenUp } from '#platform/health-data';
import { useUserProfileData } from '#platform/persons';
import { DEFAULT_NON_ARVEX_TIMEOUT_MILLIS, retry, timeout } from '#platform/utilities';
import { RivuzeSpinnerLoading } from '#ui/loading';

import { PivotCapturePage } from '../capture/page';
import { getProfileForScan, readLastProfile } from '../common';
import { canSkipTwirlDisclaimer, useVbcSwitches, VbcLoader } from '../common/views';
import {
  fetchMostRecentScans,
  getVbcScans,
  isManualWeightRecord,
  rememberedRecords,
  restoreHistory,
} from '../history';
import { vbcLocalization } from '../strings';
import { CameraPermissionGate } from './checks/CameraPermissionGate';
import { withConfirmedWeight } from './checks/confirmedWeight';
import { ProfileRestrictionGate } from './checks/ProfileRestrictionGate';
import { isScannable, type ScannableProfile } from './checks/ScannableProfile';
import { TwirlDisclaimer } from './checks/TwirlDisclaimer';
import { VbcProfileDataGate } from './checks/VbcProfileDataGate';
import { SetUp } from './SetUp';
import { ScanSetupScreen } from './setup/ScanSetupScreen';
import { VbcTutorialGate } from './tutorial/VbcTutorialGate';

const TITLE = vbcLocalization('vbc_first_time_user_experience_title');

type WayParams = PageParams['TwirlCaptureNavigationWrapper'];

const hasScan = () => getVbcScans().some((scan) => !isManualWeightRecord(scan));

/**
 * Whether the person has never scanned, as far as the phone knows. If the history can't be read,
 * they get more instructions, but no error.
 */
async function isNewToScans(): Promise<boolean> {
  await restoreHistory();
  if (!hasScan() && !(await rememberedRecords.read())) {
    const history = retry(fetchMostRecentScans, {
      retries: 1,
      shouldRetry: (error) => !isGivenUp(error),
    });
    await timeout(history, DEFAULT_NON_ARVEX_TIMEOUT_MILLIS).catch(() => {});
  }
  return !hasScan();
}

async function loadWay({ isFirstTimeUser }: WayParams) {
  const [canSkipDisclaimer, isNew] = await Promise.all([
    canSkipTwirlDisclaimer(),
    typeof isFirstTimeUser === 'boolean' ? isFirstTimeUser : isNewToScans(),
  ]);
  return { canSkipDisclaimer, isFirstTimeUser: isNew };
}

const loadProfile = async () => ({
  profile: await withConfirmedWeight(await getProfileForScan()),
  isLatest: true,
});

/**
 * Gives the last known profile, which is used until the service has answered. It isn't used if it
 * would keep the person from a scan.
 */
function useLastProfile() {
  const profile = readLastProfile(useUserProfileData());
  return profile && isScannable(profile) ? { profile, isLatest: false } : undefined;
}

/**
 * Tells the page's caller how the capture ended. This happens once, even if the page is left before
 * the camera opens.
 */
function useCaptureEnd(params: WayParams, page: PageHandle) {
  // Parameters from a link are texts.
  const onCaptureEnd = typeof params.onCaptureEnd === 'function' ? params.onCaptureEnd : undefined;
  const untold = useRef(
    onCaptureEnd && ((outcome: 'completed' | 'canceled') => onCaptureEnd(outcome, page)),
  );

  function end(outcome: 'completed' | 'canceled') {
    const tell = untold.current;
    untold.current = undefined;
    tell?.(outcome);
  }
  useEffect(() => () => end('canceled'), []);

  return onCaptureEnd && end;
}

interface CaptureProps extends Omit<ComponentProps<typeof PivotCapturePage>, 'reviewSetup'> {
  gender: Gender;
}

/**
 * Shows the capture. From there, the person can go back to the instructions and start another
 * capture.
 */
function Capture({ gender, ...capture }: CaptureProps) {
  const [reviews, setReviews] = useState(0);
  const page = <PivotCapturePage {...capture} reviewSetup={() => setReviews(reviews + 1)} />;
  if (reviews === 0) return page;
  return (
    <VbcTutorialGate key={reviews} gender={gender} isFirstTimeUser={false}>
      {page}
    </VbcTutorialGate>
  );
}

interface ScanProps extends Pick<CaptureProps, 'onCaptureEnd'> {
  profile: ScannableProfile;
}

/** Starts a scan after the questions that only a scan needs. */
const Scan = ({ profile, onCaptureEnd }: ScanProps) => (
  <VbcProfileDataGate profile={profile}>
    {(person) => (
      <CameraPermissionGate gender={profile.gender}>
        <Capture gender={profile.gender} userProfile={person} onCaptureEnd={onCaptureEnd} />
      </CameraPermissionGate>
    )}
  </VbcProfileDataGate>
);

/** The way to the camera. Everything that the person has to do before a scan is on this page. */
export default function TwirlCaptureNavigationWrapper() {
  const params = usePageParams<'TwirlCaptureNavigationWrapper'>();
  const page = usePageHandle();
  const onCaptureEnd = useCaptureEnd(params, page);
  const { mweFeatureEnabled = false } = useVbcSwitches() ?? {};
  const load = useCallback(() => loadWay(params), [params]);

  function showWeight() {
    page.goBack();
    if (!onCaptureEnd) navigate('VBCResultPageNavigationWrapper', {});
  }

  return (
    <VbcLoader
      // Another person starts over.
      key={usePersonChanges()}
      load={loadProfile}
      fallback={useLastProfile()}
      pageTitle={TITLE}
    >
      {({ profile, isLatest }) => (
        <VbcLoader load={load} pageTitle={TITLE}>
          {({ canSkipDisclaimer, isFirstTimeUser }) => {
            const way = (
              <ProfileRestrictionGate profile={profile}>
                {(scannable) => (
                  <SetUp
                    profile={scannable}
                    isFirstTimeUser={isFirstTimeUser}
                    mweFeatureEnabled={mweFeatureEnabled}
                    onWeightEntered={showWeight}
                  >
                    {isLatest ? (
                      <Scan profile={scannable} onCaptureEnd={onCaptureEnd} />
                    ) : (
                      // This waits for the service, as only it knows how old the weight is.
                      <ScanSetupScreen title={TITLE}>
                        <RivuzeSpinnerLoading loading />
                      </ScanSetupScreen>
                    )}
                  </SetUp>
                )}
              </ProfileRestrictionGate>
            );
            return canSkipDisclaimer ? way : <TwirlDisclaimer>{way}</TwirlDisclaimer>;
          }}
        </VbcLoader>
      )}
    </VbcLoader>
  );
}
