import { redirectToPermissionsPage } from '#native';
import { describeError, Log } from '#platform/utilities';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import type { ErrorModalProps } from '../ErrorModalProps';
import { getString } from '../strings';

interface MediaControlsPrimerModalProps {
  visible: boolean;
  onDismiss: () => void;
  /** Called when the phone's settings won't show: the person has declined, or they didn't open. */
  stopToggleSpinner: () => void;
  /** Called when the phone's settings are open. The result is known when the person returns. */
  onRedirection?: () => void;
}

/** Opens the phone's page for this permission, and answers whether that has worked. */
async function openNotificationAccess(tag: string): Promise<boolean> {
  try {
    await redirectToPermissionsPage();
    return true;
  } catch (error) {
    const reason = describeError(error);
    Log.error(tag, `Failed to redirect to permissions page or retrieve permissions: ${reason}`);
    return false;
  }
}

export function MediaControlsPrimerModal(props: MediaControlsPrimerModalProps) {
  function decline() {
    props.onDismiss();
    props.stopToggleSpinner();
  }

  async function openSettings() {
    props.onDismiss();
    if (await openNotificationAccess('MediaControlsPrimerModal')) props.onRedirection?.();
    else props.stopToggleSpinner();
  }

  return (
    <Instructions visible={props.visible} onClose={decline} onAccept={() => void openSettings()} />
  );
}

export function MediaControlsErrorModal({ visible, onDismiss }: ErrorModalProps) {
  function openSettings() {
    onDismiss();
    void openNotificationAccess('MediaControlsErrorModal');
  }

  return <Instructions visible={visible} onClose={onDismiss} onAccept={openSettings} />;
}

interface InstructionsProps {
  visible: boolean;
  onClose: () => void;
  onAccept: () => void;
}

/**
 * The instructions on both sheets. The phone has no dialog for this permission, so they lead to its
 * settings.
 */
function Instructions({ visible, onClose, onAccept }: InstructionsProps) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onClose}
      headline={getString('settings_notifications_listener_media_controls_primer_modal_headline')}
      ctaButtonText={getString('settings_button_go_to_os_settings')}
      ctaButtonOnPress={onAccept}
      linkButtonText={getString('settings_button_close')}
      linkButtonOnPress={onClose}
    >
      <RivuzeBulletPointList
        size="base"
        texts={[
          getString('settings_notifications_listener_primer_modal_instructions_android_1'),
          getString('settings_notifications_listener_primer_modal_instructions_android_2'),
          getString('settings_notifications_listener_primer_modal_instructions_android_3'),
        ]}
      />
    </RivuzeBottomSheetContent>
  );
}
