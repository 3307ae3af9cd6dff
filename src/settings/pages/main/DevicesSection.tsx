import { StyleSheet, View } from 'react-native';

import { addOrChangeDevice } from '#settings/devices';
import { FederatedSection } from '#settings/framework';
import { IcoAdd } from '#ui/icons';
import { BluetoothPermissionDeniedBanner } from '#ui/permissions';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { cornerRadius, rivuzeColorsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

import { MainMenu } from '../SettingsPageManifest';
import { getString } from './strings';

const WIDGET_SLOTS = [
  'OrvelSettingsDevicePlaceholderWidget',
  'OrvelSettingsQzvWidget',
  'OrvelSettingsRosselWidget',
  'OrvelSettingsNocturoWidget',
] as const;

function DeviceCards() {
  return (
    <FederatedSection slotId2SlotIdx={MainMenu.slotId2SlotIdx}>
      <MainMenu.Slot slotName="DeviceCard-Band" itemContainerStyle={styles.item} />
      <MainMenu.Slot slotName="DeviceCard-Bedside" itemContainerStyle={styles.item} />
    </FederatedSection>
  );
}

function DeviceWidgets() {
  return WIDGET_SLOTS.map((name) => (
    <MainMenu.Slot key={name} slotName={name} itemContainerStyle={[styles.item, styles.widget]} />
  ));
}

function AddOrChangeDeviceButton({ onPress }: { onPress: () => void }) {
  const title = getString('settings_add_or_change_device_button_title');
  return (
    <RivuzeSecondaryButton
      title={title}
      accessibilityLabel={title}
      icon={<IcoAdd />}
      onPress={onPress}
      testID="add-device-card-test-id"
    />
  );
}

export function DevicesSection({ showsCards }: { showsCards: boolean }) {
  return (
    <View style={styles.section}>
      <BluetoothPermissionDeniedBanner bannerContainerStyle={styles.item} />
      {showsCards ? <DeviceCards /> : <DeviceWidgets />}
      <AddOrChangeDeviceButton onPress={addOrChangeDevice} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: rivuzeSpacing.outsideGutter, marginBottom: rivuzeSpacing.medium },
  item: { marginBottom: rivuzeSpacing.base },
  widget: {
    ...rivuzeShadowsV2.shadow100,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
