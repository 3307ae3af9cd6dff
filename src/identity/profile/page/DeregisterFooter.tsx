import { useState } from 'react';

import { RivuzeDeregisterBottomSheet } from '#connectivity/removal';
import { RivuzeFooter } from '#ui/buttons';
import { commonStrings } from '#ui/strings';

import { getString } from '../strings';

/** Removes the device of a person without a band, as they have no device page for that. */
export function DeregisterFooter() {
  const [isAsking, setIsAsking] = useState(false);

  return (
    <>
      <RivuzeFooter
        testID="deregister_button"
        title={getString('settings_deregister_button_title_no_device')}
        onPress={() => setIsAsking(true)}
      />
      <RivuzeDeregisterBottomSheet
        isVisible={isAsking}
        dismissModal={() => setIsAsking(false)}
        modalHeading={getString('settings_deregister_modal_heading_no_device')}
        modalMessage={getString('settings_deregister_modal_message_no_device')}
        confirmText={getString('settings_deregister_modal_confirm_button_no_device')}
        networkErrorModalTitle={commonStrings.getString('no_internet_connection')}
        networkErrorModalMessage={getString('rivuze_deregister_network_error_description')}
      />
    </>
  );
}
