/*
 * Chooses what the live mode's sheet shows: a spinner, the summary of a conversation, or an error
 * message.
 */
import { StyleSheet } from 'react-native';

import { isStoreBuild } from '#platform/utilities';

import type { VbmSession } from '../data/records';
import { ToneActivityIndicator } from '../parts';
import { vbmL10n } from '../strings';
import { LiveModeSummaryPage } from './LiveModeSummaryPage';
import { SheetMessage } from './SheetMessage';

interface LiveSentimentModalContentProps {
  isProcessing: boolean;
  session: VbmSession | null;
  onHideModal: () => void;
}

export function LiveSentimentModalContent({
  isProcessing,
  session,
  onHideModal,
}: LiveSentimentModalContentProps) {
  // This comes first because `session` can still hold the previous conversation while a new one is
  // analysed.
  if (isProcessing) return <ToneActivityIndicator containerStyle={styles.processing} />;
  // Closing one summary can lead straight to another unseen conversation. The key then mounts a
  // new page, so no state is carried over.
  if (session) {
    return <LiveModeSummaryPage key={session.id} session={session} hideModal={onHideModal} />;
  }
  return (
    <SheetMessage
      title={vbmL10n.getString('live_mode_error_title')}
      text={isStoreBuild() ? '' : vbmL10n.getString('live_mode_error_text_non_store_build')}
      testID="tryLiveModeAgain"
      onHideModal={onHideModal}
    />
  );
}

const styles = StyleSheet.create({ processing: { alignItems: 'center', padding: 80 } });
