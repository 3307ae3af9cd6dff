import { StyleSheet, View } from 'react-native';

import type { Accessory, DeviceInformation } from '#connectivity/accessory';
import { getTwoWordDeviceNameSubstitution } from '#connectivity/devices';
import { HapticFeedbackListItem } from '#connectivity/settings';
import { navigate } from '#core/navigation';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { parseTypesafeSettingsMenuManifest } from '#settings/framework';
import { RivuzeListItem, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { appLocalization } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getDevice, getDeviceIdentifier } from './describeBand';
import { RemoveBandButton } from './RemoveBandButton';
import { getString } from './strings';

interface PureDevicePageProps {
  accessory?: Accessory | null;
  deviceInformation?: DeviceInformation | null;
}

const Menu = parseTypesafeSettingsMenuManifest({
  BandsDeviceDetails: ['DeviceCard', 'DeviceReview'],
}).forPageId('BandsDeviceDetails');

function Page(props: PureDevicePageProps) {
  const device = getDevice(props);
  const { two_word_device_name: title } = getTwoWordDeviceNameSubstitution(device);

  return (
    <RivuzeNavigationScrollingChildPage title={title} testID="settings_device_page">
      <View style={styles.settings}>
        <Menu>
          <Menu.Slot slotName="DeviceCard" itemContainerStyle={styles.card} />
          <SettingSection title={appLocalization.getString('settings_device_section_title')}>
            <HapticFeedbackListItem />
            {!props.accessory && (
              <RivuzeListItem name={getString('connection')} description={getString('no_band')} />
            )}
            <RivuzeListItem name={getString('about')} onPress={() => navigate('AboutMyBandPage')} />
            <Menu.Slot slotName="DeviceReview" />
          </SettingSection>
        </Menu>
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

// These parts share the rest of the screen, and never shrink: on a small one the page scrolls.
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
