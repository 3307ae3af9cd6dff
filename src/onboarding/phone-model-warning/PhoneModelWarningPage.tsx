import { Circle, Path } from 'react-native-svg';

import { createPhonePicture, OobeIllustration, OOBEPageContainer } from '#onboarding/frame';
import { BuildInfo } from '#platform/utilities';
import { RivuzeButtonStacked } from '#ui/second-generation';

import { setHasSeenPhoneModelWarning } from './seenFlag';
import { getString } from './strings';

const WarningPicture = createPhonePicture(({ accent, main }) => (
  <>
    <Path
      d="M0-18 20 17h-40z"
      fill={accent}
      stroke={accent}
      strokeWidth={9}
      strokeLinejoin="round"
    />
    <Path d="M0-7V5" stroke={main} strokeWidth={4} strokeLinecap="round" />
    <Circle cy={13} r={2.4} fill={main} />
  </>
));

interface PhoneModelWarningPageProps {
  onComplete: () => void;
  onContactCS: () => void;
}

export function PhoneModelWarningPage({ onComplete, onContactCS }: PhoneModelWarningPageProps) {
  const phone = { model: BuildInfo.getDeviceModel(), version: BuildInfo.getOSVersion() };

  return (
    <OOBEPageContainer
      title={getString('oobe_phone_model_warning_title')}
      description={getString('oobe_phone_model_warning_description', phone)}
      renderFooter={() => (
        <RivuzeButtonStacked
          buttonProps={{
            style: 'primary',
            title: getString('oobe_phone_model_warning_continue'),
            // This is stored first, as the next workflow is found from the stored progress.
            onPress: () => void setHasSeenPhoneModelWarning(true).then(onComplete),
          }}
          linkProps={{ text: getString('oobe_phone_model_warning_contact'), onPress: onContactCS }}
        />
      )}
    >
      <OobeIllustration picture={WarningPicture} />
    </OOBEPageContainer>
  );
}
