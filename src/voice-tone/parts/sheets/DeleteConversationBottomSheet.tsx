/*
 * Fills the generic two-button sheet with the texts and actions for deleting a conversation. It
 * holds no state: the caller sets visible, and pressing a button just runs the caller's callback,
 * so the caller also has to hide the sheet afterwards.
 */
import { StyleSheet } from 'react-native';

import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';
import {
  createButtonConfig,
  ToneGenericDoubleStackBottomSheet,
} from './ToneGenericDoubleStackBottomSheet';

/**
 * Exported so that other modules can find the confirm button by the same ID; the cancel ID stays
 * private.
 */
export const TEST_ID_DELETE_CONFIRM = 'DeleteConversationConfirm';
const TEST_ID_DELETE_CANCEL = 'DeleteConversationCancel';

interface DeleteConversationBottomSheetProps {
  visible: boolean;
  onPressDelete: () => void;
  /** Called when the person cancels or closes the sheet. */
  onPressCancel: () => void;
}

/** Asks whether to delete a conversation. The caller deletes it. */
export function DeleteConversationBottomSheet({
  visible,
  onPressDelete,
  onPressCancel,
}: DeleteConversationBottomSheetProps) {
  // No onCloseTouch is passed, so the generic sheet falls back to the cancel button's action. That
  // is what makes closing the sheet count as cancelling; a separate close handler here would end
  // that.
  return (
    <ToneGenericDoubleStackBottomSheet
      visible={visible}
      headerTitle={vbmL10n.getString('vbm_session_details_delete_conversation_headline')}
      bodyText={vbmL10n.getString('vbm_session_details_delete_conversation_body')}
      confirmButtonConfig={createButtonConfig(
        commonStrings.getString('delete'),
        onPressDelete,
        TEST_ID_DELETE_CONFIRM,
      )}
      cancelButtonConfig={createButtonConfig(
        commonStrings.getString('cancel'),
        onPressCancel,
        TEST_ID_DELETE_CANCEL,
      )}
      headerStyles={styles.header}
      contentContainerStyleOverride={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The header's first line is beside the close button.
  header: { alignItems: 'flex-start', paddingRight: rivuzeSpacing.large },
  content: { paddingTop: 0, paddingHorizontal: rivuzeSpacing.medium },
});
