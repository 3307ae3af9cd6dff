import { requestBluetoothPermissions } from '#connectivity/accessory';
import { goToAppDetailsSettings } from '#native';
import { isGrantedBy } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import type { ErrorModalProps } from '../ErrorModalProps';
import { getString } from '../strings';

interface BluetoothPermissionsPrimerModalProps {
  visible: boolean;
  onNext: () => void;
  onPermissionsDenied: () => void;
}

/**
 * The sheet before the phone asks for Bluetooth. The band is useless without this permission, so
 * closing the sheet asks for it too.
 */
export function BluetoothPermissionsPrimerModal(props: BluetoothPermissionsPrimerModalProps) {
  async function ask() {
    props.onNext();
    if (await isGrantedBy(requestBluetoothPermissions, 'BluetoothPermissionsPrimerModal')) return;
    props.onPermissionsDenied();
  }

  return (
    <RivuzeBottomSheetContent
      visible={props.visible}
      onCloseTouch={() => void ask()}
      headline={getString('bluetooth_permissions_primer_modal_headline')}
      ctaButtonText={getString('bluetooth_permissions_primer_modal_cta_button')}
      ctaButtonOnPress={() => void ask()}
    >
      {getString('bluetooth_permissions_primer_modal_body')}
    </RivuzeBottomSheetContent>
  );
}

export function BluetoothPermissionsErrorModal({ visible, onDismiss }: ErrorModalProps) {
  function openSettings() {
    onDismiss();
    goToAppDetailsSettings();
  }

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onDismiss}
      headline={getString('bluetooth_permissions_error_modal_headline')}
      ctaButtonText={getString('bluetooth_permissions_error_modal_cta_button')}
      ctaButtonOnPress={openSettings}
    >
      {getString('bluetooth_permissions_error_modal_body')}
    </RivuzeBottomSheetContent>
  );
}
