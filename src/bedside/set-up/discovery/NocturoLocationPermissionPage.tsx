/*
 * Connects the general requirement page to what the search needs on Android: location and the
 * Bluetooth permissions. The page receives two separate functions, isMet for a plain check and
 * obtain for getting what is missing, and nextPressed moves the flow on.
 */
import { DeviceSearch } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { permissionsGrantedForBluetooth } from '#connectivity/accessory';
import { goToAppDetailsSettings, Location } from '#native';
import { isLocationUsable, RequirementPage } from '#onboarding/pairing-help';

import { sendToSetUp } from '../flow/setUpFlow';
import { useSetUpPage } from '../flow/useSetUpPage';
import { checkIfLocationEnabledAndBluetoothPermissionsAllowed } from './permissions';

const { getString } = bedsideLocalization;

const goOn = async () => sendToSetUp({ type: 'nextPressed' });

/** Whether the search can begin, without asking the person. */
const isMet = async () => (await isLocationUsable()) && permissionsGrantedForBluetooth();

/**
 * Returns undefined once the requirements are met. Otherwise it looks up the cause only after the
 * check has failed.
 */
async function obtain() {
  if (await checkIfLocationEnabledAndBluetoothPermissionsAllowed()) return undefined;
  const message = getString('oobe_permission_still_missing');
  const isOn = await Location.isLocationEnabled();
  // With location on, a permission must be missing, and the app's details page can grant it. With
  // location off, that page wouldn't help, so there is only the message.
  return { message, openSettings: isOn ? goToAppDetailsSettings : undefined };
}

/** Asks for the phone's location, which Android also needs for the search. */
export default function NocturoLocationPermissionPage() {
  useSetUpPage();

  return (
    <RequirementPage
      send={goOn}
      title={getString('oobe_location_permission_title')}
      description={getString('oobe_location_permission_description')}
      picture={DeviceSearch}
      obtain={obtain}
      isMet={isMet}
    />
  );
}
