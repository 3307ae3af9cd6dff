/*
 * Takes the person from the tutorial to the capture past a fixed row of checks: disclaimer, camera
 * permission, network. A failed check ends the attempt and hands over to a callback or to
 * MissingPermissionsPage. Both returned functions go through once, which drops a call while an
 * attempt is running.
 */
import { useRef } from 'react';

import { usePageHandle, usePageParams } from '#core/navigation';
import { braskMetrics } from '#movement/for-workouts';
import { isKnownToBeOffline } from '#platform/utilities';

import { log } from '../../base/log';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { requestCameraPermission } from './cameraPermission';
import { checkBraskDisclaimerInAdvance } from './DisclaimerSheet';

interface Hurdles {
  onOffline: () => void;
  /** Shows the disclaimer. It has to call the given function when the person goes on. */
  onDisclaimer: (goOn: () => void) => void;
}

/** Opens the camera from the tutorial. Only one attempt runs at a time. */
export function useStart({ onOffline, onDisclaimer }: Hurdles) {
  const page = usePageHandle();
  const { assessmentEndCallback } = usePageParams<'BraskSetupPage'>();
  // A ref changes at once, so a second tap sees it even before the next render.
  const isStarting = useRef(false);

  async function proceedToAssessment(showInstructions: boolean) {
    if (!(await checkBraskDisclaimerInAdvance())) {
      // The attempt ends while the sheet is open, so going on has to claim once again. It
      // continues with openCamera, not with the disclaimer check, because DisclaimerSheet doesn't
      // wait for its write to finish.
      onDisclaimer(() => void once(() => openCamera(showInstructions)));
      return;
    }
    await openCamera(showInstructions);
  }

  async function openCamera(showInstructions: boolean) {
    const isGranted = await requestCameraPermission();
    // The person may have left before the answer.
    if (!page.isFocused()) return;
    if (!isGranted) {
      log.info('User blocked permissions, navigating to MissingPermissionsPage');
      page.navigate('MissingPermissionsPage');
      return;
    }

    const isOffline = await isKnownToBeOffline();
    // Asked again because the person may also have left during the network check.
    if (!page.isFocused()) return;
    if (isOffline) {
      onOffline();
      return;
    }
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_proceed_to_assessment_from_setup');
    log.info(`Proceeding to assessment ${showInstructions ? 'with' : 'without'} previews`);
    page.navigate('BraskCapturePage', { showInstructions, assessmentEndCallback });
  }

  async function once(act: () => Promise<void>) {
    if (isStarting.current) return;
    isStarting.current = true;
    try {
      // Without await, finally would release the lock while the attempt is still running.
      await act();
    } finally {
      isStarting.current = false;
    }
  }

  const start = (event: string, method: string, showInstructions: boolean) =>
    once(() => {
      // Logged inside once, so ignored taps aren't counted.
      braskAnalyticsEventLogger.logAnalyticsEvent(event);
      braskMetrics.recordCounter(method, 'Count', 1);
      return proceedToAssessment(showInstructions);
    });

  return {
    proceedToAssessmentAndShowPreviews: () =>
      void start(
        'brask_assessment_with_instructions_clicked',
        'proceedToAssessmentAndShowPreviews',
        true,
      ),
    proceedToAssessmentAndSkipPreviews: () =>
      void start(
        'brask_assessment_without_instructions_clicked',
        'proceedToAssessmentAndSkipPreviews',
        false,
      ),
  };
}
