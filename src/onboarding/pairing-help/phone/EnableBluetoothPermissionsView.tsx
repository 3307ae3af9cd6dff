import { goToAppDetailsSettings, isIOS } from '#native';
import { appDomainTrackAnalytics, sendAppDomainLogEvent } from '#platform/analytics';

import { PermissionPicture } from '../assets/phonePictures';
import type { PairingStepProps } from '../PairingStepProps';
import { getString } from '../strings';
import { obtainPairingPermissions } from './checks';
import { RequirementPage, type Advice } from './RequirementPage';

async function obtain(): Promise<Advice | undefined> {
  if (await obtainPairingPermissions()) {
    sendAppDomainLogEvent('oobe_bluetooth_permissions_allowed');
    return undefined;
  }
  return {
    message: isIOS()
      ? getString('oobe_enable_bluetooth_permissions_alert_enable_ios')
      : getString('oobe_enable_bluetooth_permissions_alert_enable'),
    openSettings: goToAppDetailsSettings,
  };
}

function PermissionsPage({ send }: PairingStepProps) {
  return (
    <RequirementPage
      send={send}
      title={getString('oobe_enable_bluetooth_permissions_alert_title')}
      description={getString('oobe_enable_bluetooth_permissions_description')}
      picture={PermissionPicture}
      obtain={obtain}
    />
  );
}

export const EnableBluetoothPermissionsView = appDomainTrackAnalytics(
  'oobe_rossel_activate_bluetooth_permissions',
)(PermissionsPage);
