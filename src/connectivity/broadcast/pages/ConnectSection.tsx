import { SettingSection } from '#ui/lists';

import { ConnectSteps } from '../sheets/ConnectSteps';
import { getString } from '../strings';

/** Explains how to connect a device, for bands that can't report when one has paired. */
export function ConnectSection() {
  return (
    <SettingSection title={getString('ble_connect_device_title')} usePadding>
      <ConnectSteps />
    </SettingSection>
  );
}
