import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { stringifyDeviceIdentifier } from '#connectivity/devices';
import { pullToRefreshMessage, registerForSyncManager } from '#connectivity/sync-state';
import { navigate } from '#core/navigation';
import { RivuzeSeparatorView } from '#ui/layout';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { getString } from '../strings';
import { DEVICE_ROW_INDENT, DeviceRow } from './DeviceRow';
import type { DeviceList } from './useDevices';

interface MyDevicesBottomSheetProps {
  visible: boolean;
  devices: DeviceList;
  onClose: () => void;
}

/** The sheet stays open during a refresh, as its rows show how the sync goes. */
function refresh(): void {
  registerForSyncManager((manager) => manager.send(pullToRefreshMessage(Date.now())));
}

export function MyDevicesBottomSheet({ visible, devices, onClose }: MyDevicesBottomSheetProps) {
  function goToSettings() {
    onClose();
    navigate('Settings');
  }

  return (
    <RivuzeBottomSheet
      visible={visible}
      onCloseTouch={onClose}
      title={getString('my_devices_title')}
      contentContainerStyleOverride={styles.rows}
      footer={
        <RivuzeButtonStacked
          buttonProps={{
            title: getString('my_devices_refresh'),
            style: 'primary',
            onPress: refresh,
          }}
          linkProps={{ text: getString('my_devices_go_to_settings'), onPress: goToSettings }}
        />
      }
    >
      {devices.map((device, index) => (
        <Fragment key={stringifyDeviceIdentifier(device)}>
          {index > 0 && <RivuzeSeparatorView style={styles.separator} />}
          <DeviceRow device={device} />
        </Fragment>
      ))}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: 0 },
  separator: { marginLeft: DEVICE_ROW_INDENT, marginRight: 0 },
});
