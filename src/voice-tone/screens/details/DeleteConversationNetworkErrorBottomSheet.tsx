import { commonStrings } from '#ui/strings';

import { createButtonConfig, ToneGenericDoubleStackBottomSheet } from '../../parts';
import { vbmL10n } from '../../strings';

const { getString } = vbmL10n;

const TEST_ID_RETRY_DELETE_CONFIRM = 'DeleteConversationNetworkErrorConfirm';
const TEST_ID_RETRY_DELETE_CANCEL = 'DeleteConversationNetworkErrorCancel';

interface DeleteConversationNetworkErrorBottomSheetProps {
  visible: boolean;
  onPressTryAgain: () => void;
  /** Called when the person cancels or closes the sheet. */
  onPressCancel: () => void;
}

export function DeleteConversationNetworkErrorBottomSheet({
  visible,
  onPressTryAgain,
  onPressCancel,
}: DeleteConversationNetworkErrorBottomSheetProps) {
  return (
    <ToneGenericDoubleStackBottomSheet
      visible={visible}
      headerTitle={commonStrings.getString('no_internet_connection')}
      bodyText={getString('vbm_session_details_delete_conversation_network_error')}
      confirmButtonConfig={createButtonConfig(
        getString('vbm_network_error_bottom_sheet_try_again'),
        onPressTryAgain,
        TEST_ID_RETRY_DELETE_CONFIRM,
      )}
      cancelButtonConfig={createButtonConfig(
        commonStrings.getString('cancel'),
        onPressCancel,
        TEST_ID_RETRY_DELETE_CANCEL,
      )}
    />
  );
}
