import { Centered } from '#onboarding/frame';
import { RivuzeButtonStacked } from '#ui/second-generation';

import { getString } from '../strings';
import { OtaCheckBase } from './OtaCheckBase';
import { FirmwareUpdatePicture } from './pictures';

export function OfferView({ onNow, onLater }: { onNow: () => void; onLater: () => void }) {
  const renderFooter = () => (
    <RivuzeButtonStacked
      buttonProps={{
        style: 'primary',
        title: getString('oobe_ota_optional_update_now_title'),
        testID: 'ota-optional-update-now-button',
        onPress: onNow,
      }}
      linkProps={{
        text: getString('oobe_ota_optional_update_later_title'),
        testID: 'ota-optional-update-later-button',
        onPress: onLater,
      }}
    />
  );

  return (
    <OtaCheckBase
      titleKey="oobe_ota_optional_update_available_title"
      descriptionKey="oobe_ota_optional_update_available_description"
      renderFooter={renderFooter}
    >
      <Centered>
        <FirmwareUpdatePicture />
      </Centered>
    </OtaCheckBase>
  );
}
