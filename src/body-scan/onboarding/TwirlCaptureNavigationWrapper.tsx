import { type ComponentProps, useCallback, useEffect, useRef, useState } from 'react';

import {
  navigate,
  type PageHandle,
  type PageParams,
  usePageHandle,
  usePageParams,
} from '#core/navigation';
import type { Gender } from '#platform/health-data';
import { DEFAULT_NON_ARVEX_TIMEOUT_MILLIS, retry, timeout } from '#platform/utilities';

import { PivotCapturePage } from '../capture/page';
import { getProfileForScan } from '../common';
import { canSkipTwirlDisclaimer, useVbcSwitches, VbcLoader } from '../common/views';
import { fetchMostRecentScans, getVbcScans, isManualWeightRecord } from '../history';
import { vbcLocalization } from '../strings';
import { CameraPermissionGate } from './checks/CameraPermissionGate';
import { withConfirmedWeight } from './checks/confirmedWeight';
import { ProfileRestrictionGate } from './checks/ProfileRestrictionGate';
import { TwirlDisclaimer } from './checks/TwirlDisclaimer';
import { VbcProfileDataGate } from './checks/VbcProfileDataGate';
import { SetUp } from './SetUp';
import { VbcTutorialGate } from './tutorial/VbcTutorialGate';

type WayParams = PageParams['TwirlCaptureNavigationWrapper'];

const hasScan = () => getVbcScans().some((scan) => !isManualWeightRecord(scan));

/** Who seems to be new because the history can't be had gets more instructions, and no error. */
async function isNewToScans(): Promise<boolean> {
  if (!hasScan()) {
    const history = retry(fetchMostRecentScans, { retries: 1 });
    await timeout(history, DEFAULT_NON_ARVEX_TIMEOUT_MILLIS).catch(() => {});
  }
  return !hasScan();
}

async function loadWay({ isFirstTimeUser }: WayParams) {
  const [canSkipDisclaimer, profile, isNew] = await Promise.all([
    canSkipTwirlDisclaimer(),
    getProfileForScan().then(withConfirmedWeight),
    typeof isFirstTimeUser === 'boolean' ? isFirstTimeUser : isNewToScans(),
  ]);
  return { canSkipDisclaimer, profile, isFirstTimeUser: isNew };
}

/** Tells who has opened the page how it ended, once, and also when it's left before the camera. */
function useCaptureEnd(params: WayParams, page: PageHandle) {
  // A link's parameters are texts.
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

/** From there the person can return to the instructions, and to a capture after them. */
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

/** The way to the camera. Whatever the person has to do before a scan comes on this one page. */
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
    <VbcLoader load={load} pageTitle={vbcLocalization('vbc_first_time_user_experience_title')}>
      {({ canSkipDisclaimer, profile, isFirstTimeUser }) => {
        const way = (
          <ProfileRestrictionGate profile={profile}>
            {(scannable) => (
              <SetUp
                profile={scannable}
                isFirstTimeUser={isFirstTimeUser}
                mweFeatureEnabled={mweFeatureEnabled}
                onWeightEntered={showWeight}
              >
                <VbcProfileDataGate profile={scannable}>
                  {(person) => (
                    <CameraPermissionGate gender={scannable.gender}>
                      <Capture
                        gender={scannable.gender}
                        userProfile={person}
                        onCaptureEnd={onCaptureEnd}
                      />
                    </CameraPermissionGate>
                  )}
                </VbcProfileDataGate>
              </SetUp>
            )}
          </ProfileRestrictionGate>
        );
        return canSkipDisclaimer ? way : <TwirlDisclaimer>{way}</TwirlDisclaimer>;
      }}
    </VbcLoader>
  );
}
