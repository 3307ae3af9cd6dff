import { useEffect, useState } from 'react';

import {
  getStoredAccessoryDeviceInformation,
  permissionsGrantedForBluetooth,
} from '#connectivity/accessory';
import { homePageLog } from '#home/feed';
import { isIOS } from '#native';
import { describeError } from '#platform/utilities';
import { BluetoothPermissionsErrorModal, BluetoothPermissionsPrimerModal } from '#ui/permissions';

async function bandLacksPermissions(): Promise<boolean> {
  // iOS asks by itself at the first sync. After a refusal, the settings have a banner.
  if (isIOS()) return false;
  const band = await getStoredAccessoryDeviceInformation();
  return band !== null && !(await permissionsGrantedForBluetooth());
}

/** When this first shows, it asks a person with a band for the permissions that the band lacks. */
export function BluetoothPermissions() {
  const [sheet, setSheet] = useState<'primer' | 'error'>();
  const close = () => setSheet(undefined);

  useEffect(() => {
    bandLacksPermissions().then(
      (lacks) => lacks && setSheet('primer'),
      (error: unknown) => homePageLog.error(`[BluetoothPermissions] ${describeError(error)}`),
    );
  }, []);

  return (
    <>
      <BluetoothPermissionsPrimerModal
        visible={sheet === 'primer'}
        onNext={close}
        onPermissionsDenied={() => setSheet('error')}
      />
      <BluetoothPermissionsErrorModal visible={sheet === 'error'} onDismiss={close} />
    </>
  );
}
