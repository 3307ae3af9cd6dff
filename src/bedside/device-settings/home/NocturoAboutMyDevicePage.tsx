import { useEffect } from 'react';

import { settingsMetrics, TAG } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { BuildInfo, createLogger } from '#platform/utilities';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { commonStrings } from '#ui/strings';

const { getString } = bedsideLocalization;
const log = createLogger(TAG);

/** Shows the device's versions and its serial number. */
export default function NocturoAboutMyDevicePage() {
  const { deviceSerialNumber, firmwareVersion } = usePageParams<'NocturoAboutMyDevicePage'>();

  useEffect(() => {
    log.info('Rendering About my device page');
    settingsMetrics.recordCounter('AboutMyDeviceSetting', 'Count', 1);
  }, []);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_about_my_device_title_text')}>
      <RowList>
        <RivuzeListItem
          name={getString('settings_about_my_device_firmaware_text')}
          description={firmwareVersion || commonStrings.getString('rivuze_null_data_value')}
        />
        <RivuzeListItem
          name={getString('settings_about_my_device_serial_number_text')}
          description={deviceSerialNumber}
        />
        <RivuzeListItem
          name={getString('settings_about_my_device_app_version_text')}
          description={BuildInfo.getApplicationVersion()}
        />
      </RowList>
    </RivuzeNavigationScrollingChildPage>
  );
}
