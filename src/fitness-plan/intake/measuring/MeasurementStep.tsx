import { useCallback, useState } from 'react';

import { useIsResultAwaited, useVbcScans } from '#body-scan';
import { isCachedPfpVersionAtLeast, isCachedPfpVersionBefore } from '#fitness-plan/base';
import { hasRecentMeasurement, useMeasurementsKey } from '#fitness-plan/metrics';
import { getString } from '#fitness-plan/strings';
import { useAsyncLoader } from '#platform/loading';

import { useIntakeFlow } from '../IntakeFlowContext';
import {
  IntakeAwaitedScan,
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

/** Whether there's a recent measurement. It may also arrive while the page is open. */
function useHasRecentMeasurement(scanType: ScanType): boolean {
  // This redraws the page after each measurement.
  useMeasurementsKey();
  return hasRecentMeasurement(scanType === 'movement' ? 'MOVE_BETTER' : 'LOSE_FAT');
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
  const isMeasured = useHasRecentMeasurement(scanType);
  const isResultAwaited = useIsResultAwaited(useVbcScans());
  const isScanAwaited = scanType === 'body_scan' && isResultAwaited;
  const [isSheetShown, setIsSheetShown] = useState(false);

  if (found || isMeasured) {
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

  if (status === 'loading' || isScanAwaited === undefined) {
    return <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />;
  }
  if (status === 'error' && !isScanAwaited) {
    return <IntakeErrorPage onTryAgain={reload} onClose={onClose} />;
  }

  // In "BETA 2" there's no plan without a measurement.
  const isMeasurementNeeded =
    isCachedPfpVersionAtLeast('BETA 2') && isCachedPfpVersionBefore('BETA 3');
  const promo = {
    isMeasurementNeeded,
    onClose,
    onPressContinueWithoutAssessment: isMeasurementNeeded ? onClose : () => setIsSheetShown(true),
  };
  return (
    <>
      {isScanAwaited ? (
        <IntakeAwaitedScan {...promo} />
      ) : (
        <PromoPage {...promo} scanType={scanType} onOpenAssessment={onMeasure} />
      )}
      <PromoPageBottomSheet
        visible={isSheetShown}
        scanType={scanType}
        onCloseTouch={() => setIsSheetShown(false)}
        onPressPrimaryButton={() => onGoOn(isCachedPfpVersionAtLeast('BETA 3'))}
      />
    </>
  );
}
