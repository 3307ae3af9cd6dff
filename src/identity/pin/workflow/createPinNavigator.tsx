/*
 * Builds the PIN workflow's navigator with its two screens. The success screen gets onComplete
 * through a closure and has its gesture turned off, as it moves on by itself.
 */
import type { ComponentType } from 'react';

import { createWorkflowNavigator } from '#onboarding/progress';

import { PinPrestitialView } from './PinPrestitialView';
import { PinVerificationSuccess } from './PinVerificationSuccess';

export function createPinNavigator(onComplete: () => void): ComponentType {
  return createWorkflowNavigator({
    PinPrestitial: { screen: PinPrestitialView },
    PinVerificationSuccess: {
      screen: () => <PinVerificationSuccess onComplete={onComplete} />,
      options: { gestureEnabled: false },
    },
  });
}
