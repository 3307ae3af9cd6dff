import { useStoreSelector } from '#core/store';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { BuildInfo } from '#platform/utilities';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { commonStrings } from '#ui/strings';

import { getString } from './strings';

function AboutMyBandPage() {
  const band = useStoreSelector(({ common }) => common?.accessory);
  const unknown = commonStrings.getString('rivuze_null_data_value');

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_about_my_band_title')}>
      <RivuzeListItem
        name={getString('settings_device_firmware')}
        description={band?.firmwareInformation?.versionName ?? unknown}
        isSeparatorEnabled
        testID="settings-device-firmware-cell"
      />
      <RivuzeListItem
        name={getString('settings_device_serial_number')}
        description={band?.deviceInformation?.serialNumber ?? unknown}
        isSeparatorEnabled
        testID="settings-device-serial-number-cell"
      />
      <RivuzeListItem
        name={getString('settings_device_app_version')}
        description={BuildInfo.getApplicationVersion()}
        testID="settings-app-version-cell"
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

export default appDomainTrackAnalytics('settings_about_my_band_page')(AboutMyBandPage);
