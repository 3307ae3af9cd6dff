import { DeviceSettingsUnreadError, useFreshDeviceSettings } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { LoadingRows } from '../LoadingRows';
import { DefaultSettings } from './DefaultSettings';
import { Explanation } from './Explanation';
import { isAllUnread, UnreadBanner } from './UnreadBanner';

const { getString } = alarmLocalization;

/** The settings for new alarms of a device. */
export default function AlarmsSettingsPage() {
  const { endpoint } = usePageParams<'AlarmsSettingsPage'>();
  const { settings, isLoading, error, reload } = useFreshDeviceSettings(endpoint);

  if (!settings || isAllUnread(settings.unread)) {
    return (
      <RivuzeNavigationScrollingChildPage title={getString('alarms_settings_page_title')}>
        {isLoading ? (
          <LoadingRows count={5} />
        ) : (
          <RivuzeFullPageErrorMessage onPressTryAgain={reload} />
        )}
      </RivuzeNavigationScrollingChildPage>
    );
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('alarms_settings_page_title')}>
      {error instanceof DeviceSettingsUnreadError && (
        <UnreadBanner unread={error.unread} onTryAgain={reload} />
      )}
      <Explanation>{getString('alarms_settings_page_description_1')}</Explanation>
      <DefaultSettings endpoint={endpoint} settings={settings} isLoading={isLoading} />
    </RivuzeNavigationScrollingChildPage>
  );
}
