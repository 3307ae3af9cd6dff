import {
  initializeMediaControlsSettingHandler,
  initializePhoneCallsSettingHandler,
  isMediaControlsSettingEnabled,
  isPhoneCallsSettingEnabled,
  toggleMediaControlsSetting,
  togglePhoneCallsSetting,
  type MusicControlsSetting,
  type PhoneCallsSetting,
} from '#connectivity/settings';
import { navigate } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeListItem, RivuzeListItemToggle } from '#ui/lists';
import {
  MediaControlsErrorModal,
  MediaControlsPrimerModal,
  permissionsGrantedForNotificationListener,
  permissionsGrantedForPhoneCalls,
  PhoneCallsErrorModal,
  PhoneCallsPrimerModal,
} from '#ui/permissions';

import { getString } from './strings';
import { useBandToggle, type BandFeature } from './useBandToggle';

const phoneCalls: BandFeature<PhoneCallsSetting> = {
  name: 'phoneCalls',
  initializeHandler: initializePhoneCallsSettingHandler,
  isEnabled: isPhoneCallsSettingEnabled,
  toggle: togglePhoneCallsSetting,
  isPermitted: permissionsGrantedForPhoneCalls,
  texts: {
    usual: 'notification_setting_phone_calls_description',
    error: 'notification_settings_phone_calls_permissions_error',
  },
};

const mediaControls: BandFeature<MusicControlsSetting> = {
  name: 'mediaControls',
  initializeHandler: initializeMediaControlsSettingHandler,
  isEnabled: isMediaControlsSettingEnabled,
  toggle: toggleMediaControlsSetting,
  isPermitted: permissionsGrantedForNotificationListener,
  texts: {
    usual: 'notification_setting_media_controls_description',
    error: 'notification_setting_media_controls_permissions_error',
  },
};

/**
 * Shows whether the band gets text messages. The store follows the band, and this row changes
 * nothing.
 */
export function TextMessagesRow() {
  const isOn = useStoreSelector(
    ({ common }) => common?.bandNotificationSettingsState.textMessageForwarding,
  );

  return (
    <RivuzeListItem
      name={getString('notification_setting_text_message_forwarding_name')}
      description={getString(`notification_setting_text_message_forwarding_${isOn ? 'on' : 'off'}`)}
      onPress={() => navigate('TextMessagesPage')}
    />
  );
}

export function PhoneCallsRow() {
  const { row, primer, errorSheet } = useBandToggle(phoneCalls);

  function explainRefusal() {
    primer.giveUp();
    errorSheet.show();
  }

  return (
    <>
      <RivuzeListItemToggle {...row} name={getString('notification_setting_phone_calls_name')} />
      <PhoneCallsPrimerModal
        visible={primer.visible}
        onDismissModal={primer.dismiss}
        stopToggleSpinner={primer.giveUp}
        onPermissionsGranted={primer.finish}
        onPermissionsDenied={explainRefusal}
      />
      <PhoneCallsErrorModal visible={errorSheet.visible} onDismiss={errorSheet.dismiss} />
    </>
  );
}

export function MediaControlsRow() {
  const { row, primer, errorSheet } = useBandToggle(mediaControls);

  return (
    <>
      <RivuzeListItemToggle {...row} name={getString('notification_setting_media_controls_name')} />
      <MediaControlsPrimerModal
        visible={primer.visible}
        // The wait starts now, as the person may return before the phone has reported that its
        // settings are open.
        onDismiss={primer.awaitReturn}
        stopToggleSpinner={primer.giveUp}
      />
      <MediaControlsErrorModal visible={errorSheet.visible} onDismiss={errorSheet.dismiss} />
    </>
  );
}
