import { storeNocturoSettings } from '#bedside';
import { ToggleWidget } from '#settings/framework';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeNotificationSettingsBottomSheet } from '#ui/sheets';

import { NotificationsMenu } from '../SettingsPageManifest';
import { BandSections } from './BandSections';
import { getString } from './strings';
import { useNotificationPermission } from './useNotificationPermission';

export default function NotificationsPage() {
  const { precheck, isSheetVisible, hideSheet } = useNotificationPermission();

  return (
    <RivuzeNavigationScrollingChildPage title={getString('notifications_setting_text')}>
      <BandSections precheck={precheck} />
      <NotificationsMenu>
        <ToggleWidget.Context value={{ beforeValueChange: precheck, storeNocturoSettings }}>
          <NotificationsMenu.Slot slotName="NocturoNotificationsSettingSlot" />
        </ToggleWidget.Context>
      </NotificationsMenu>
      <RivuzeNotificationSettingsBottomSheet
        isVisible={isSheetVisible}
        onDismissModal={hideSheet}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}
