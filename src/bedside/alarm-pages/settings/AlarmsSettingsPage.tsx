import { useFreshDeviceSettings } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { LoadingRows } from '../LoadingRows';
import { DefaultSettings } from './DefaultSettings';
import { Explanation } from './Explanation';
import { UnreadBanner } from './UnreadBanner';

const { getString } = alarmLocalization;

/** What new alarms of a device begin with. */
export default function AlarmsSettingsPage() {
  const { endpoint } = usePageParams<'AlarmsSettingsPage'>();
  const { settings, isLoading, reload } = useFreshDeviceSettings(endpoint);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('alarms_settings_page_title')}>
      {settings && !isLoading && <UnreadBanner unread={settings.unread} onTryAgain={reload} />}
      <Explanation>{getString('alarms_settings_page_description_1')}</Explanation>
      {settings ? (
        <DefaultSettings endpoint={endpoint} settings={settings} isLoading={isLoading} />
      ) : (
        <LoadingRows count={5} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
