import { redirectToPermissionsPage } from '#native';
import { describeError, Log } from '#platform/utilities';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import type { ErrorModalProps } from '../ErrorModalProps';
import { getString } from '../strings';

interface MediaControlsPrimerModalProps {
  visible: boolean;
  onDismiss: () => void;
  /** Called when the phone's settings won't be seen: the person declined, or they didn't open. */
  stopToggleSpinner: () => void;
  /** The phone's settings are open. What came of it shows when the person returns. */
  onRedirection?: () => void;
}

/** Whether the page has opened. */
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

/** The phone has no dialog for this permission, so both sheets lead to its settings. */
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
