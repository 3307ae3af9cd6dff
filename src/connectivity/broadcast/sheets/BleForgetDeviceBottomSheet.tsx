/*
 * Asks for confirmation before the paired devices are forgotten. It does no forgetting itself: the
 * choice goes to the caller, who also controls the visibility.
 */
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { getString } from '../strings';

interface BleForgetDeviceBottomSheetProps {
  visible: boolean;
  onConfirmTouch: () => void;
  /**
   * Called by the cancel link and by closing the sheet, so dismissing it counts as a refusal and
   * never as a confirmation.
   */
  onCancelTouch: () => void;
}

export function BleForgetDeviceBottomSheet(props: BleForgetDeviceBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible={props.visible}
      onCloseTouch={props.onCancelTouch}
      headline={getString('ble_forget_a_device_title')}
      ctaButtonText={getString('ble_forget_a_device_confirm')}
      ctaButtonOnPress={props.onConfirmTouch}
      ctaButtonTestId="RivuzeConnectivityBLEHRForgetDeviceContinueButton"
      linkButtonText={getString('ble_forget_a_device_cancel')}
      linkButtonOnPress={props.onCancelTouch}
      linkButtonTestId="RivuzeConnectivityBLEHRForgetDeviceCancelButton"
    >
      {getString('ble_forget_a_device_body')}
    </RivuzeBottomSheetContent>
  );
}
