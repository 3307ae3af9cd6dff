import { useState } from 'react';

import { oobeNavigateResetAccessory } from '#onboarding/entry';
import { Centered } from '#onboarding/frame';
import { logFailure, onboardingLocalization } from '#onboarding/progress';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { toastApi } from '#ui/toasts';

import { getFactoryResetSteps, useFactoryResetContentVariant } from '../deviceContent';
import { getString } from '../strings';
import { OtaCheckBase } from './OtaCheckBase';
import { BandPicture } from './pictures';

interface SuggestFactoryResetViewProps {
  /** Tries again, as the reason may have passed: a band out of reach, or no internet. */
  onTryAgain: () => void;
}

/**
 * A page for a band that a restart hasn't helped. It explains how to reset it, and leads back to
 * pairing.
 */
export function SuggestFactoryResetView({ onTryAgain }: SuggestFactoryResetViewProps) {
  const variant = useFactoryResetContentVariant();
  const [isLeaving, setLeaving] = useState(false);

  async function pairAgain() {
    setLeaving(true);
    try {
      await oobeNavigateResetAccessory();
    } catch (error) {
      logFailure('Letting go of the band')(error);
      setLeaving(false);
      toastApi.showToast({
        toastCategory: 'oobe',
        toastID: 'oobe_pair_again_failed',
        toastType: 'default',
        text: getString('oobe_factory_reset_pair_again_failed'),
      });
    }
  }

  const renderFooter = () => (
    <RivuzeButtonStacked
      buttonProps={{
        style: 'primary',
        title: getString('oobe_factory_reset_pair_again_button'),
        testID: 'pairAgainButton',
        isLoading: isLeaving,
        onPress: () => void pairAgain(),
      }}
      linkProps={{
        text: onboardingLocalization.getString('oobe_button_retry'),
        disabled: isLeaving,
        onPress: onTryAgain,
      }}
    />
  );

  return (
    <OtaCheckBase
      titleKey="oobe_factory_reset_title"
      descriptionKey="oobe_factory_reset_description"
      renderFooter={renderFooter}
    >
      <RivuzeNumberedList texts={getFactoryResetSteps(variant)} />
      <Centered>
        <BandPicture model={variant} sign="reset" />
      </Centered>
    </OtaCheckBase>
  );
}
