import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { rememberPerson } from '#platform/authentication';
import { RivuzeFooter } from '#ui/buttons';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { deleteSessionById } from '../../data/keeping';
import type { VbmSession } from '../../data/records';
import { DeleteConversationBottomSheet, ToneActivityIndicator } from '../../parts';
import { vbmL10n } from '../../strings';
import { DeleteConversationNetworkErrorBottomSheet } from './DeleteConversationNetworkErrorBottomSheet';

const { getString } = vbmL10n;

const TEST_ID_DELETE_LINK = 'conversationDetailsDeleteConversationLink';

const SPINNER_SIZE = 32;

function showDeletionFailedErrorToast() {
  toastApi.showToast({
    toastID: 'conversation-deleted-fail',
    toastCategory: 'vbm',
    toastType: 'error',
    text: getString('vbm_session_details_delete_failed'),
  });
}

function showDeletedToast() {
  toastApi.showToast({
    toastID: 'conversation-deleted-success',
    toastCategory: 'vbm',
    toastType: 'success',
    text: getString('vbm_session_details_delete_success'),
  });
}

interface DeleteConversationFooterProps {
  session: VbmSession;
  showToastOnDeletion?: boolean;
  /** Called after the deletion. `isShown` is false when the person has left meanwhile. */
  onDeleted: (isShown: boolean) => void;
}

/** The link that deletes a conversation, with its confirmation and messages. */
export function DeleteConversationFooter({
  session,
  showToastOnDeletion = false,
  onDeleted,
}: DeleteConversationFooterProps) {
  const page = usePageHandle();
  const [step, setStep] = useState<'idle' | 'asking' | 'deleting' | 'offline'>('idle');

  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function deleteConversation() {
    setStep('deleting');
    const isSamePerson = rememberPerson();
    const result = await deleteSessionById(session.id, session.telvoVersion);
    if (result.deletionStatus === 'deleted') {
      if (showToastOnDeletion) showDeletedToast();
      onDeleted(isShown.current);
      return;
    }
    // After the person has left the page, the question can't be shown.
    const canAsk = result.failureReason === 'network' && isShown.current && page.isFocused();
    setStep(canAsk ? 'offline' : 'idle');
    if (!canAsk && isSamePerson()) showDeletionFailedErrorToast();
  }

  const cancel = () => setStep('idle');

  return (
    <>
      {step === 'deleting' ? (
        <ToneActivityIndicator size={SPINNER_SIZE} containerStyle={styles.spinner} />
      ) : (
        <RivuzeFooter
          title={getString('vbm_session_details_delete_conversation')}
          testID={TEST_ID_DELETE_LINK}
          onPress={() => setStep('asking')}
        />
      )}
      <DeleteConversationNetworkErrorBottomSheet
        visible={step === 'offline'}
        onPressTryAgain={() => void deleteConversation()}
        onPressCancel={cancel}
      />
      <DeleteConversationBottomSheet
        visible={step === 'asking'}
        onPressDelete={() => void deleteConversation()}
        onPressCancel={cancel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', paddingVertical: rivuzeSpacing.base },
});
