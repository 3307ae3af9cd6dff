import { goToBluetoothSettings, isAndroid } from '#native';

import { BluetoothPicture } from '../assets/phonePictures';
import type { PairingStepProps } from '../PairingStepProps';
import { getString } from '../strings';
import { checkIfBluetoothIsEnabled } from './checks';
import { RequirementPage, type Advice } from './RequirementPage';

async function obtain(): Promise<Advice | undefined> {
  if (await checkIfBluetoothIsEnabled()) return undefined;
  return {
    message: getString('oobe_enable_bluetooth_alert'),
    openSettings: isAndroid() ? goToBluetoothSettings : undefined,
  };
}

export function EnableBluetoothPage({ send }: PairingStepProps) {
  return (
    <RequirementPage
      send={send}
      title={getString('oobe_enable_bluetooth_title')}
      description={getString('oobe_enable_bluetooth_description')}
      picture={BluetoothPicture}
      obtain={obtain}
      isMet={checkIfBluetoothIsEnabled}
    />
  );
}
