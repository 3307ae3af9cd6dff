import { DeviceSearch } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { Connectivity, goToAppDetailsSettings, goToBluetoothSettings, isIOS } from '#native';
import { RequirementPage } from '#onboarding/pairing-help';

import { sendToSetUp } from '../flow/setUpFlow';
import { useSetUpPage } from '../flow/useSetUpPage';
import { checkIfBluetoothPermissionProvided } from './permissions';

const { getString } = bedsideLocalization;

const goOn = async () => sendToSetUp({ type: 'nextPressed' });

async function obtain() {
  if (await checkIfBluetoothPermissionProvided()) return undefined;
  const message = getString('oobe_permission_still_missing');
  if (!isIOS()) return { message, openSettings: goToBluetoothSettings };
  // iOS has no page for its Bluetooth that an application may open.
  const isRefused = !(await Connectivity.isBluetoothAuthorized());
  return { message, openSettings: isRefused ? goToAppDetailsSettings : undefined };
}

/** Without Bluetooth no device is found. */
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
