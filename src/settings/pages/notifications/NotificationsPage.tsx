import { storeNocturoSettings } from '#bedside';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { useNotificationPermission } from '#platform/notifications';
import { ToggleWidget } from '#settings/framework';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeNotificationSettingsBottomSheet } from '#ui/sheets';

import { NotificationsMenu } from '../SettingsPageManifest';
import { BandSections } from './BandSections';
import type { Precheck } from './Precheck';
import { getString } from './strings';

function logPermission(isAllowed: boolean) {
  sendAppDomainLogEvent('system_permission_notifications_allow', {
    setting_enabled: isAllowed ? '1' : '0',
  });
}

export default function NotificationsPage() {
  const { ask, isSheetVisible, hideSheet } = useNotificationPermission(logPermission);
  const precheck: Precheck = async (isOn, switchOn) => !isOn || ask(switchOn);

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
