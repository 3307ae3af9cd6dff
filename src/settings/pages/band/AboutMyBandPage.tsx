import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { mapDeviceType } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { BuildInfo } from '#platform/utilities';
import { mapDeviceNameToIcon } from '#settings/devices';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

const PICTURE_SIZE = 148;

function AboutMyBandPage() {
  const band = useStoreSelector(({ common }) => common?.accessory);
  const unknown = commonStrings.getString('rivuze_null_data_value');
  const picture = mapDeviceNameToIcon(mapDeviceType(band?.deviceInformation?.deviceType));

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_about_my_band_title')}>
      <View style={styles.picture}>
        {createElement(picture, { width: PICTURE_SIZE, height: PICTURE_SIZE })}
      </View>
      <RowList>
        <RivuzeListItem
          name={getString('settings_device_firmware')}
          description={band?.firmwareInformation?.versionName ?? unknown}
          testID="settings-device-firmware-cell"
        />
        <RivuzeListItem
          name={getString('settings_device_serial_number')}
          description={band?.deviceInformation?.serialNumber ?? unknown}
          testID="settings-device-serial-number-cell"
        />
        <RivuzeListItem
          name={getString('settings_device_app_version')}
          description={BuildInfo.getApplicationVersion()}
          testID="settings-app-version-cell"
        />
      </RowList>
    </RivuzeNavigationScrollingChildPage>
  );
}

export default appDomainTrackAnalytics('settings_about_my_band_page')(AboutMyBandPage);

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginTop: rivuzeSpacing.medium },
});
