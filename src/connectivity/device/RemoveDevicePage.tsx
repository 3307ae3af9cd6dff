import { RivuzeDeregistrationPage } from '#ui/pages';
import { appLocalization } from '#ui/strings';

/** For any device. It only shows: a removal sheet brings it up, and ends it. */
export default function RemoveDevicePage() {
  return (
    <RivuzeDeregistrationPage
      title={appLocalization.getString('settings_removing_device_title')}
      contentText={appLocalization.getString('settings_removing_device_context')}
    />
  );
}
