import { goToAppDetailsSettings } from '#native';
import { isGrantedBy } from '#platform/utilities';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import type { ErrorModalProps } from '../ErrorModalProps';
import { getString } from '../strings';
import { requestPermissionsForPhoneCalls } from './phoneCallPermissions';

interface PhoneCallsPrimerModalProps {
  visible: boolean;
  onDismissModal: () => void;
  /**
   * Called when the person leaves without being asked. Otherwise, one of the next two functions is.
   */
  stopToggleSpinner: () => void;
  onPermissionsGranted: () => void;
  onPermissionsDenied: () => void;
}

export function PhoneCallsPrimerModal(props: PhoneCallsPrimerModalProps) {
  function decline() {
    props.onDismissModal();
    props.stopToggleSpinner();
  }

  async function allow() {
    props.onDismissModal();
    const isGranted = await isGrantedBy(requestPermissionsForPhoneCalls, 'PhoneCallsPrimerModal');
    if (isGranted) props.onPermissionsGranted();
    else props.onPermissionsDenied();
  }

  return (
    <RivuzeBottomSheetContent
      visible={props.visible}
      onCloseTouch={decline}
      headline={getString('settings_phone_calls_primer_modal_headline')}
      ctaButtonText={getString('settings_button_allow')}
      ctaButtonOnPress={() => void allow()}
      linkButtonText={getString('settings_button_maybe_later')}
      linkButtonOnPress={decline}
    />
  );
}

export function PhoneCallsErrorModal({ visible, onDismiss }: ErrorModalProps) {
  function openSettings() {
    onDismiss();
    goToAppDetailsSettings();
  }

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onDismiss}
      headline={getString('settings_phone_calls_error_modal_headline')}
      ctaButtonText={getString('settings_button_go_to_os_settings')}
      ctaButtonOnPress={openSettings}
      linkButtonText={getString('settings_button_close')}
      linkButtonOnPress={onDismiss}
    >
      <RivuzeText>
        {getString('settings_phone_calls_error_instructions_android_preface')}
      </RivuzeText>
      <RivuzeBulletPointList
        size="base"
        texts={[
          getString('settings_phone_calls_error_instructions_android_1'),
          getString('settings_phone_calls_error_instructions_android_2'),
          getString('settings_phone_calls_error_instructions_android_3'),
        ]}
      />
    </RivuzeBottomSheetContent>
  );
}
