import { StyleSheet } from 'react-native';

import { IcoAdd } from '#ui/icons';
import { RivuzeListItem, RowList, SettingSection } from '#ui/lists';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { BleConnectDeviceBottomSheet } from '../sheets/BleConnectDeviceBottomSheet';
import { BleForgetDeviceBottomSheet } from '../sheets/BleForgetDeviceBottomSheet';
import { BlePrivacyBottomSheet } from '../sheets/BlePrivacyBottomSheet';
import { getString } from '../strings';
import { usePairedDevices } from './usePairedDevices';

export function PairedDevicesSection() {
  const { count, sheet, ...actions } = usePairedDevices();
  const forgetButton = { title: getString('ble_devices_forget'), onPress: actions.askToForget };

  return (
    <SettingSection title={getString('ble_devices_title')}>
      <RowList>
        <RivuzeListItem
          name={getString(count > 0 ? 'ble_devices_count' : 'ble_devices_none', { count })}
          rightButton={count > 0 ? forgetButton : undefined}
        />
      </RowList>
      <RivuzeDefaultButton
        title={getString('ble_devices_add')}
        icon={<IcoAdd />}
        onPress={() => void actions.addDevice()}
        containerStyle={styles.add}
      />

      <BlePrivacyBottomSheet
        visible={sheet === 'privacy'}
        onContinueTouch={() => void actions.acceptPrivacy()}
        onCancelTouch={actions.closeSheet}
      />
      <BleConnectDeviceBottomSheet
        visible={sheet === 'connect'}
        onGetHelpPress={actions.getHelp}
        onCancelTouch={actions.closeSheet}
      />
      <BleForgetDeviceBottomSheet
        visible={sheet === 'forget'}
        onConfirmTouch={() => void actions.forgetDevices()}
        onCancelTouch={actions.closeSheet}
      />
    </SettingSection>
  );
}

const styles = StyleSheet.create({
  add: { marginHorizontal: rivuzeSpacing.outsideGutter, marginVertical: rivuzeSpacing.small },
});
