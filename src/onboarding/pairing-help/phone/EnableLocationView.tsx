import { LEGACY_BLUETOOTH_PERMISSIONS as LOCATION_PERMISSIONS } from '#connectivity/accessory';
import { goToAppDetailsSettings, Location } from '#native';

import { LocationPicture } from '../assets/phonePictures';
import type { PairingStepProps } from '../PairingStepProps';
import { getString } from '../strings';
import { isLocationUsable, requestAll } from './checks';
import { RequirementPage, type Advice } from './RequirementPage';

async function obtain(): Promise<Advice | undefined> {
  if (!(await Location.isLocationEnabled())) {
    return { message: getString('oobe_enable_location_alert_off') };
  }
  if (await requestAll(LOCATION_PERMISSIONS)) return undefined;
  return {
    message: getString('oobe_enable_location_alert_refused'),
    openSettings: goToAppDetailsSettings,
  };
}

export function EnableLocationView({ send }: PairingStepProps) {
  return (
    <RequirementPage
      send={send}
      title={getString('oobe_enable_location_title')}
      description={getString('oobe_enable_location_description')}
      picture={LocationPicture}
      obtain={obtain}
      isMet={isLocationUsable}
    />
  );
}
