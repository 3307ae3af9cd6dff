import { DevicePlug } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { OobeIllustration } from '#onboarding/frame';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { sendToSetUp } from '../flow/setUpFlow';
import { SetUpFrame } from '../flow/SetUpFrame';
import { useSetUpPage } from '../flow/useSetUpPage';

const { getString } = bedsideLocalization;

/** Explains how to plug the device in. A change of the Wi-Fi also begins here. */
export default function NocturoConnectionStartPage() {
  const state = useSetUpPage();

  return (
    <SetUpFrame
      title={getString('oobe_plug_in_page_title')}
      description={getString('oobe_plug_in_page_description')}
      hasBackButton
      footer={
        <RivuzePrimaryButton
          title={getString('oobe_button_next')}
          // The page stays while the phone is asked about Bluetooth.
          isLoading={state?.step === 'bluetooth' || state?.step === 'location'}
          onPress={() => sendToSetUp({ type: 'nextPressed' })}
        />
      }
    >
      <OobeIllustration picture={DevicePlug} />
    </SetUpFrame>
  );
}
