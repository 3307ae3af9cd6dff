import { bedsideLocalization } from '#bedside/strings';
import type { DeviceIdentifier } from '#connectivity/devices';
import { RivuzeDeregisterBottomSheet } from '#connectivity/removal';
import { navigate } from '#core/navigation';
import { commonStrings } from '#ui/strings';

const { getString } = bedsideLocalization;

export interface RemovalSheetProps {
  isVisible: boolean;
  toggleDeregisterModalVisible: () => void;
  device: DeviceIdentifier;
}

const sharedProps = (props: RemovalSheetProps) => ({
  isVisible: props.isVisible,
  dismissModal: props.toggleDeregisterModalVisible,
  deregistrationDevice: {
    device: props.device,
    deviceSubstitution: getString('two_word_device_name_device_3'),
  },
  networkErrorModalTitle: commonStrings.getString('no_internet_connection'),
  networkErrorModalMessage: getString('settings_device_deregister_error_bottom_sheet_description'),
});

const showRemoving = () => navigate('RemoveDevicePage', undefined, { shouldClearBackstack: true });
const showSettings = () => navigate('SettingsPage', undefined, { shouldClearBackstack: true });

/** Asks before removing a device, for people who have others. */
export function NocturoRemoveDevice(props: RemovalSheetProps) {
  return (
    <RivuzeDeregisterBottomSheet
      {...sharedProps(props)}
      modalHeading={getString('settings_device_remove_modal_title')}
      modalMessage={getString('settings_device_remove_modal_message')}
      unpairingSteps={[
        getString('settings_device_remove_modal_step_1'),
        getString('settings_device_remove_modal_step_2'),
      ]}
      confirmText={getString('settings_device_remove_modal_confirmation_button')}
      onPressInitialNavigation={showRemoving}
      onPressSuccessNavigation={showSettings}
      onPressFailureNavigation={showSettings}
      shouldNotLogout
    />
  );
}

/**
 * Asks before removing the last device. That also signs the person out, because nothing else needs
 * an account.
 */
export function NocturoRemoveDeviceAndLogout(props: RemovalSheetProps) {
  return (
    <RivuzeDeregisterBottomSheet
      {...sharedProps(props)}
      modalHeading={getString('settings_device_deregister_modal_title')}
      modalMessage={getString('settings_device_deregister_modal_message')}
      instructionTitle={getString('settings_device_deregister_modal_instruction_title')}
      unpairingSteps={[
        getString('settings_device_deregister_modal_step_1'),
        getString('settings_device_deregister_modal_step_2'),
      ]}
      confirmText={getString('settings_device_deregister_modal_confirmation_button')}
    />
  );
}
