import { useEffect, useEffectEvent, useState } from 'react';

import { isCachedPfpVersionAtLeast, isCachedPfpVersionBefore } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';

import { PfpIntakeLog } from '../IntakeFlowContext';
import {
  IntakePreBodyScanPromptWithExistingScan,
  IntakePreMovementAssessmentPromptWithExistingAssessment,
} from '../pages/ExistingResultPrompts';
import { IntakeErrorPage } from '../pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from '../pages/IntakeLoadingAnimation';
import { PromoPage, PromoPageBottomSheet, type ScanType } from '../pages/PromoPage';

interface MeasurementStepProps {
  scanType: ScanType;
  /** The latest result that a plan may begin with. */
  findResult: () => Promise<object | null>;
  onMeasure: () => void;
  onGoOn: (isGenericPlan: boolean) => void;
  onClose: () => void;
}

/** Invites to a measurement, or to go on with the one that was taken lately. */
export function MeasurementStep(props: MeasurementStepProps) {
  const { scanType, findResult, onMeasure, onGoOn, onClose } = props;
  const [found, setFound] = useState<'loading' | 'failed' | 'one' | 'none'>('loading');
  const [isSheetShown, setIsSheetShown] = useState(false);
  const isLoading = found === 'loading';

  const find = useEffectEvent(async () => {
    try {
      return (await findResult()) ? 'one' : 'none';
    } catch (error) {
      PfpIntakeLog.error(`Nobody can tell what was measured: ${describeError(error)}`);
      return 'failed';
    }
  });
  useEffect(() => {
    if (!isLoading) return undefined;
    let isWanted = true;
    void find().then((answer) => isWanted && setFound(answer));
    return () => void (isWanted = false);
  }, [isLoading]);

  if (isLoading) return <IntakeLoadingAnimation text={getString('intake_loading_benchmarks')} />;
  if (found === 'failed') {
    return <IntakeErrorPage onTryAgain={() => setFound('loading')} onClose={onClose} />;
  }
  if (found === 'one') {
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
