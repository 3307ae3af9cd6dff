/*
 * Renders two variants of one deregistration sheet, one for removing a device and one for removing
 * it and signing out. Both take the same props, which a shared helper translates into the names
 * the underlying sheet expects. Each variant then adds its own texts, and the plain removal also
 * adds its navigation and `shouldNotLogout`.
 */
import type { DeviceIdentifier } from '#connectivity/devices';
import { RivuzeDeregisterBottomSheet } from '#connectivity/removal';
import { navigate } from '#core/navigation';
import { appLocalization, commonStrings } from '#ui/strings';

const { getString } = appLocalization;

interface RemovalSheetProps {
  isModalVisible: boolean;
  toggleModal: () => void;
  deviceSubstitution: { two_word_device_name: string };
  unpairingSteps: readonly string[];
  deviceIdentifier: DeviceIdentifier;
}

/**
 * The device name goes out in two forms: the whole object fills the placeholder of the error text,
 * while `deregistrationDevice` takes the bare string, so `{ two_word_device_name: 'Orvel Band' }`
 * becomes `'Orvel Band'`.
 */
function sharedProps({ deviceSubstitution, ...props }: RemovalSheetProps) {
  return {
    isVisible: props.isModalVisible,
    dismissModal: props.toggleModal,
    unpairingSteps: props.unpairingSteps,
    networkErrorModalTitle: commonStrings.getString('no_internet_connection'),
    networkErrorModalMessage: getString(
      'rivuze_deregister_network_error_description',
      deviceSubstitution,
    ),
    deregistrationDevice: {
      device: props.deviceIdentifier,
      deviceSubstitution: deviceSubstitution.two_word_device_name,
    },
  };
}

/**
 * Both moves ask for a cleared back stack, so that going back doesn't lead to pages of the device
 * being removed.
 */
const showRemoving = () => navigate('RemoveDevicePage', undefined, { shouldClearBackstack: true });
const showSettings = () => navigate('SettingsPage', undefined, { shouldClearBackstack: true });

export function RemoveDeviceBottomSheet(props: RemovalSheetProps) {
  return (
    <RivuzeDeregisterBottomSheet
      {...sharedProps(props)}
      modalHeading={getString('settings_remove_device_modal_heading')}
      modalMessage={getString('settings_remove_device_modal_message', props.deviceSubstitution)}
      confirmText={getString('settings_remove_device_confirm_button')}
      onPressInitialNavigation={showRemoving}
      onPressSuccessNavigation={showSettings}
      onPressFailureNavigation={showSettings}
      shouldNotLogout
    />
  );
}

/**
 * Passes neither navigation callbacks nor `shouldNotLogout`, which leaves what follows the removal
 * to `RivuzeDeregisterBottomSheet`.
 */
export function RemoveDeviceAndLogoutBottomSheet(props: RemovalSheetProps) {
  return (
    <RivuzeDeregisterBottomSheet
      {...sharedProps(props)}
      modalHeading={getString('settings_remove_and_sign_out_modal_heading')}
      modalMessage={getString('settings_remove_and_sign_out_modal_message')}
      instructionTitle={getString(
        'settings_remove_and_sign_out_instr_title',
        props.deviceSubstitution,
      )}
      confirmText={getString('settings_remove_and_sign_out_modal_confirm_button')}
    />
  );
}
