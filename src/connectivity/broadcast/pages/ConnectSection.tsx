import { SettingSection } from '#ui/lists';

import { ConnectSteps } from '../sheets/ConnectSteps';
import { getString } from '../strings';

/** For a band that can't tell when a device has paired, so that there is nothing to wait for. */
export function ConnectSection() {
  return (
    <SettingSection title={getString('ble_connect_device_title')} usePadding>
      <ConnectSteps />
    </SettingSection>
  );
}
