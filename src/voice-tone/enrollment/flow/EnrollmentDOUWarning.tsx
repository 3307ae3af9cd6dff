import { useState } from 'react';

import { usePageEvent, usePageHandle } from '#core/navigation';
import { describeError, Log } from '#platform/utilities';
import { RivuzeButtonStacked } from '#ui/buttons';

import { isAccessoryEnrollmentAvailable } from '../../data/profile';
import { ActivitySpinner, OOBEPageContainer, vbmTrackAnalytics } from '../../parts';
import { VbmBatteryLife } from '../../pictures';
import { vbmL10n } from '../../strings';
import {
  navigateToCreateVoiceProfilePage,
  navigateToEnrollmentOrigin,
  PicturePage,
} from '../shared';

const { getString } = vbmL10n;

/**
 * Whether the band listens to the enrollment. If that can't be read, the band's pages come next,
 * which find out what is wrong.
 */
async function doesBandListen(): Promise<boolean> {
  try {
    return await isAccessoryEnrollmentAvailable();
  } catch (error) {
    Log.error('EnrollmentDOUWarning', `Nobody can tell who listens: ${describeError(error)}`);
    return true;
  }
}

const Warning = vbmTrackAnalytics('vbm_oobe_dou_warning_page')(function Warning() {
  const page = usePageHandle();
  return (
    <PicturePage
      title={getString('enrollment_dou_warning_title')}
      description={getString('enrollment_dou_warning_description')}
      footer={
        <RivuzeButtonStacked
          actionText={getString('enrollment_dou_warning_continue')}
          actionTestId="dou-warning-continue"
          actionOnPress={() => page.navigate('EnableBandMicrophone')}
          linkText={getString('enrollment_set_up_later')}
          linkTestId="dou-warning-later"
          linkOnPress={navigateToEnrollmentOrigin}
        />
      }
    >
      <VbmBatteryLife />
    </PicturePage>
  );
});

/**
 * Explains how listening affects the band's battery. People who enroll with the phone alone don't
 * see it.
 */
export function EnrollmentDOUWarning() {
  const page = usePageHandle();
  const [isByBand, setIsByBand] = useState(false);

  async function findWay() {
    const hasBand = await doesBandListen();
    setIsByBand(hasBand);
    if (!hasBand && page.isFocused()) await navigateToCreateVoiceProfilePage();
  }

  usePageEvent('didFocus', () => void findWay());

  if (isByBand) return <Warning />;
  return (
    <OOBEPageContainer>
      <ActivitySpinner />
    </OOBEPageContainer>
  );
}
