import { StyleSheet, View } from 'react-native';

import type { Accessory, DeviceInformation, FirmwareInformation } from '#connectivity/accessory';
import { getTwoWordDeviceNameSubstitution } from '#connectivity/devices';
import { HapticFeedbackListItem } from '#connectivity/settings';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { parseTypesafeSettingsMenuManifest } from '#settings/framework';
import { RivuzeListItem, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { appLocalization, commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getDevice, getDeviceIdentifier } from './describeBand';
import { RemoveBandButton } from './RemoveBandButton';
import { getString } from './strings';

interface PureDevicePageProps {
  appVersion: string;
  accessory?: Accessory | null;
  deviceInformation?: DeviceInformation | null;
  firmwareInformation?: FirmwareInformation | null;
}

const Menu = parseTypesafeSettingsMenuManifest({ BandsDeviceDetails: ['DeviceCard'] }).forPageId(
  'BandsDeviceDetails',
);

function Fact({ name, value }: { name: string; value?: string }) {
  const description = value ?? commonStrings.getString('rivuze_null_data_value');
  return <RivuzeListItem name={name} description={description} isSeparatorEnabled />;
}

function Page(props: PureDevicePageProps) {
  const device = getDevice(props);
  const { two_word_device_name: title } = getTwoWordDeviceNameSubstitution(device);

  return (
    <RivuzeNavigationScrollingChildPage title={title} testID="settings_device_page">
      <View style={styles.settings}>
        <Menu>
          <Menu.Slot slotName="DeviceCard" itemContainerStyle={styles.card} />
        </Menu>
        <SettingSection title={appLocalization.getString('settings_device_section_title')}>
          <HapticFeedbackListItem />
          {!props.accessory && <Fact name={getString('connection')} value={getString('no_band')} />}
          <Fact name={getString('firmware')} value={props.firmwareInformation?.versionName} />
          <Fact name={getString('serial_number')} value={props.deviceInformation?.serialNumber} />
          <Fact name={getString('app_version')} value={props.appVersion} />
        </SettingSection>
      </View>
      <View style={styles.buttonArea}>
        {props.accessory && (
          <RemoveBandButton device={device} deviceIdentifier={getDeviceIdentifier(props)} />
        )}
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

export const PureDevicePage = appDomainTrackAnalytics('settings_device_page')(Page);

// They share what is left of the screen, and never shrink: on a small one the page scrolls.
const styles = StyleSheet.create({
  settings: { flexGrow: 9 },
  card: { margin: rivuzeSpacing.medium },
  buttonArea: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    padding: rivuzeSpacing.medium,
    paddingTop: rivuzeSpacing.large,
  },
});
