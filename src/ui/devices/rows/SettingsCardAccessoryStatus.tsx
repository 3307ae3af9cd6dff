import type { OrvelDeviceName } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { platformLocalization } from '#ui/strings';

import { DeviceStatusIcon } from '../status/DeviceStatusIcon';
import { iconSize, SettingsCardRow } from './SettingsCardRow';

export function SettingsCardAccessoryStatus({ deviceType }: { deviceType: OrvelDeviceName }) {
  const isConnected = useStoreSelector(
    ({ common }) => common?.accessory.accessoryStatus === 'Connected',
  );

  return (
    <SettingsCardRow
      icon={
        <DeviceStatusIcon
          {...iconSize}
          deviceType={deviceType}
          deviceIsConnected={isConnected}
          color="brand"
        />
      }
      title={platformLocalization.getString(
        isConnected ? 'settings_card_connected' : 'settings_card_disconnected',
      )}
    />
  );
}
