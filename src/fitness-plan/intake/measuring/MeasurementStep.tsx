import { useCallback, useState } from 'react';

import { isCachedPfpVersionAtLeast, isCachedPfpVersionBefore } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { useAsyncLoader } from '#platform/loading';

import { useIntakeFlow } from '../IntakeFlowContext';
import {
  IntakePreBodyScanPromptWithExistingScan,
  IntakePreMovementAssessmentPromptWithExistingAssessment,
} from '../pages/ExistingResultPrompts';
import { IntakeErrorPage } from '../pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { PromoPage, PromoPageBottomSheet, type ScanType } from '../pages/PromoPage';

interface MeasurementStepProps {
  scanType: ScanType;
  onMeasure: () => void;
  onGoOn: (isGenericPlan: boolean) => void;
  onClose: () => void;
}

/** Invites to a measurement, or to go on with the one that was taken lately. */
export function MeasurementStep(props: MeasurementStepProps) {
  const { scanType, onMeasure, onGoOn, onClose } = props;
  const { findRecentResult } = useIntakeFlow();
  const {
    status,
    value: found,
    reload,
  } = useAsyncLoader(useCallback(() => findRecentResult(scanType), [findRecentResult, scanType]));
  const [isSheetShown, setIsSheetShown] = useState(false);

  if (status === 'loading') {
    return <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />;
  }
  if (status === 'error') return <IntakeErrorPage onTryAgain={reload} onClose={onClose} />;
  if (found) {
    const prompt = { onClose, onPressContinueButton: () => onGoOn(false) };
    return scanType === 'body_scan' ? (
      <IntakePreBodyScanPromptWithExistingScan {...prompt} onPressNewScanButton={onMeasure} />
    ) : (
      <IntakePreMovementAssessmentPromptWithExistingAssessment
        {...prompt}
        onPressNewAssessmentButton={onMeasure}
      />
    );
  }

  // "BETA 2" has no plan without a measurement.
  const isMeasurementNeeded =
    isCachedPfpVersionAtLeast('BETA 2') && isCachedPfpVersionBefore('BETA 3');
  return (
    <>
      <PromoPage
        scanType={scanType}
        isMeasurementNeeded={isMeasurementNeeded}
        onClose={onClose}
        onOpenAssessment={onMeasure}
        onPressContinueWithoutAssessment={
          isMeasurementNeeded ? onClose : () => setIsSheetShown(true)
        }
      />
      <PromoPageBottomSheet
        visible={isSheetShown}
        scanType={scanType}
        onCloseTouch={() => setIsSheetShown(false)}
        onPressPrimaryButton={() => onGoOn(isCachedPfpVersionAtLeast('BETA 3'))}
      />
    </>
  );
}
