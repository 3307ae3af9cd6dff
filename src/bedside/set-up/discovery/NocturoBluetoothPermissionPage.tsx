/*
 * Connects the general requirement page to the Bluetooth permission and the set-up flow.
 * RequirementPage gets a check, a way to obtain what is missing and the step that follows, which
 * is sent to the flow as nextPressed.
 */
import { DeviceSearch } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { Connectivity, goToAppDetailsSettings, goToBluetoothSettings, isIOS } from '#native';
import { RequirementPage } from '#onboarding/pairing-help';

import { sendToSetUp } from '../flow/setUpFlow';
import { useSetUpPage } from '../flow/useSetUpPage';
import { checkIfBluetoothPermissionProvided } from './permissions';

const { getString } = bedsideLocalization;

const goOn = async () => sendToSetUp({ type: 'nextPressed' });

/**
 * Returns undefined when nothing is missing, and otherwise a message with the settings page that
 * can help, if there is one.
 */
async function obtain() {
  if (await checkIfBluetoothPermissionProvided()) return undefined;
  const message = getString('oobe_permission_still_missing');
  if (!isIOS()) return { message, openSettings: goToBluetoothSettings };
  // On iOS, an application can't open the page for its Bluetooth permission.
  const isRefused = !(await Connectivity.isBluetoothAuthorized());
  // If iOS reports the app as authorized, its settings page has nothing to change, so the message
  // comes without a link.
  return { message, openSettings: isRefused ? goToAppDetailsSettings : undefined };
}

/** Asks for Bluetooth, which is needed to find a device. */
export default function NocturoBluetoothPermissionPage() {
  useSetUpPage();

  return (
    <RequirementPage
      send={goOn}
      title={getString('oobe_bluetooth_permission_title')}
      description={getString('oobe_bluetooth_permission_description')}
      picture={DeviceSearch}
      obtain={obtain}
      isMet={checkIfBluetoothPermissionProvided}
    />
  );
}
