import { NativeNotifications } from '#native';
import { commonStrings, platformLocalization } from '#ui/strings';

import { RivuzeBottomSheetContent } from './RivuzeBottomSheetContent';

interface RivuzeNotificationSettingsBottomSheetProps {
  isVisible: boolean;
  onDismissModal: () => void;
}

/**
 * A sheet that leads to the phone's notification settings. The caller has to read the permission
 * again when the person is back.
 */
export function RivuzeNotificationSettingsBottomSheet({
  isVisible,
  onDismissModal,
}: RivuzeNotificationSettingsBottomSheetProps) {
  function openSettings() {
    onDismissModal();
    NativeNotifications.goToOSNotificationSettings();
  }

  return (
    <RivuzeBottomSheetContent
      testID="notificationSettingsBottomsheet"
      visible={isVisible}
      onCloseTouch={onDismissModal}
      headline={platformLocalization.getString('notification_settings_bottomsheet_title')}
      ctaButtonText={platformLocalization.getString('notifications_device_settings')}
      ctaButtonOnPress={openSettings}
      ctaButtonTestId="notificationSettingsModalDeviceSettingsButton"
      linkButtonText={commonStrings.getString('cancel')}
      linkButtonOnPress={onDismissModal}
      linkButtonTestId="notificationSettingsModalCancelButton"
    >
      {platformLocalization.getString('notifications_settings_bottomsheet_message')}
    </RivuzeBottomSheetContent>
  );
}
