import { RivuzeDeregistrationPage } from '#ui/pages';
import { appLocalization } from '#ui/strings';

/** Shows that a device is being removed. A removal's sheet opens this page and closes it. */
export default function RemoveDevicePage() {
  return (
    <RivuzeDeregistrationPage
      title={appLocalization.getString('settings_removing_device_title')}
      contentText={appLocalization.getString('settings_removing_device_context')}
    />
  );
}
