import { useEffect, useEffectEvent, useState } from 'react';

import { confirmWeight, isWeightConfirmed, useIsTooYoungForScans } from '#body-scan';
import { navigate } from '#core/navigation';
import { navigateToBodyScanAndThenBackToFitnessHubPage } from '#fitness-plan/actions';
import { getString } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import { describeError } from '#platform/utilities';

import { PfpIntakeLog, type IntakePageProps } from '../IntakeFlowContext';
import { ConfirmWeightBottomSheet } from '../pages/ConfirmWeightBottomSheet';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { MeasurementStep } from './MeasurementStep';

type PreBodyScanProps = Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>;

/** Invites to a scan, which returns here when it has a result. */
function InvitationToScan({ updateIntakeStep, abortIntakeFlow }: PreBodyScanProps) {
  const { weight } = useUserProfileData().userProfile;
  const [isWeightAsked, setIsWeightAsked] = useState(false);

  const goOn = (isGenericPlan: boolean) =>
    updateIntakeStep({ step: 'PRE_BODY_SCAN', isGenericPlan });

  function scan() {
    setIsWeightAsked(false);
    navigateToBodyScanAndThenBackToFitnessHubPage(false, () => goOn(false));
  }

  /** Asks for the weight, unless it was confirmed today, here or elsewhere. */
  async function askForWeight() {
    if (weight && (await isWeightConfirmed(weight).catch(() => false))) scan();
    else setIsWeightAsked(true);
  }

  async function confirmAndScan() {
    // Without this confirmation, the scan would ask for the weight again.
    if (weight) {
      await confirmWeight(weight).catch((error: unknown) =>
        PfpIntakeLog.warn(`The confirmed weight isn't kept: ${describeError(error)}`),
      );
    }
    scan();
  }

  function changeWeight() {
    // The scan asks for a missing weight itself.
    if (!weight) return scan();
    setIsWeightAsked(false);
    return navigate('ProfilePage');
  }

  return (
    <>
      <MeasurementStep
        scanType="body_scan"
        onMeasure={() => void askForWeight()}
        onGoOn={goOn}
        onClose={abortIntakeFlow}
      />
      <ConfirmWeightBottomSheet
        visible={isWeightAsked}
        onCloseTouch={() => setIsWeightAsked(false)}
        onPressPrimaryButton={() => void confirmAndScan()}
        onPressSecondaryButton={changeWeight}
      />
    </>
  );
}

/** Asks for a body scan. People who are too young for one go on without it. */
export function IntakePreBodyScan(props: PreBodyScanProps) {
  const isTooYoung = useIsTooYoungForScans();
  const passOn = useEffectEvent(() =>
    props.updateIntakeStep({ step: 'PRE_BODY_SCAN', isGenericPlan: true }),
  );
  useEffect(() => {
    if (isTooYoung) passOn();
  }, [isTooYoung]);

  return isTooYoung === false ? (
    <InvitationToScan {...props} />
  ) : (
    <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />
  );
}
