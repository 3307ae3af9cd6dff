import { useState, type ReactNode } from 'react';

import { Centered } from '#onboarding/frame';
import { RivuzeButtonStacked, RivuzeSecondaryButton } from '#ui/second-generation';

import { useDeviceContentVariant } from '../deviceContent';
import { OtaTimerPoke } from '../poking';
import { getString } from '../strings';
import { OtaCheckBase } from './OtaCheckBase';
import { BandPicture } from './pictures';

interface BandAwayViewProps {
  /** Advice for a band that can't be reached even though it's near. */
  advice: ReactNode;
  onSkip?: () => void;
}

/** Shows until the band is back in reach. Then the update continues by itself. */
export function BandAwayView({ advice, onSkip }: BandAwayViewProps) {
  const model = useDeviceContentVariant();
  const [isSaidToBeNear, setSaidToBeNear] = useState(false);
  if (isSaidToBeNear) return advice;

  const nearButton = {
    title: getString('oobe_ota_band_away_is_near'),
    onPress: () => setSaidToBeNear(true),
  };
  const renderFooter = () =>
    onSkip ? (
      <RivuzeButtonStacked
        buttonProps={{ ...nearButton, style: 'secondary' }}
        linkProps={{ text: getString('oobe_ota_optional_update_later_title'), onPress: onSkip }}
      />
    ) : (
      <RivuzeSecondaryButton {...nearButton} />
    );

  return (
    <OtaCheckBase
      titleKey="oobe_ota_band_away_title"
      descriptionKey="oobe_ota_band_away_description"
      renderFooter={renderFooter}
    >
      <Centered>
        <BandPicture model={model} isPale />
      </Centered>
      <OtaTimerPoke />
    </OtaCheckBase>
  );
}
