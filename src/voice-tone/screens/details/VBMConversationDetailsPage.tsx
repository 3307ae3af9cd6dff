import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle, usePageParams } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../../data/records';
import { vbmLatencyMetricsRecorder } from '../../features';
import { ToneListHeaderView, vbmTrackAnalytics } from '../../parts';
import { vbmL10n } from '../../strings';
import { ConversationPhrasesWidget } from '../charts';
import { ConversationDetailsSummaryCard } from './ConversationDetailsSummaryCard';
import { DeleteConversationFooter } from './DeleteConversationFooter';

const { getString } = vbmL10n;
const { stopTimerAndRecordForegroundOnlyLatency, stopTimerAndRecordLatency } =
  vbmLatencyMetricsRecorder;

function PhrasesSection({ session }: { session: VbmSession }) {
  if (!session.isEmpty && session.segments?.length) {
    return <ConversationPhrasesWidget session={session} />;
  }
  return (
    <View testID="conversation-details-no-phrases">
      <ToneListHeaderView title={getString('vbm_session_details_phrases')} value={0} />
      <RivuzeText style={styles.empty}>{getString('vbm_session_details_empty')}</RivuzeText>
    </View>
  );
}

/**
 * The page of one conversation: how the person sounded, phrase by phrase, and a link to delete it.
 */
export default vbmTrackAnalytics('vbm_convo_details')(function VBMConversationDetailsPage() {
  const page = usePageHandle();
  const { session, showToastOnDeletion, updateStateWithDeletedSessionIdCallback } =
    usePageParams<'VBMConversationDetailsPage'>();

  // The conversation's data came with the page, so the load is complete.
  useEffect(() => {
    stopTimerAndRecordLatency('domainPageToConvoDetLoadedWithData');
    stopTimerAndRecordForegroundOnlyLatency('domainPageToConvoDetLoadedWithDataForegroundOnly');
  }, []);

  function leave() {
    updateStateWithDeletedSessionIdCallback?.(session.id);
    page.goBack();
  }

  return (
    <RivuzeScrollingChildPage
      headerMode="Scrolling"
      title={getString('conversation_details_title')}
      headerLeft={<RivuzeHeaderBackButton onPress={page.goBack} />}
    >
      <ConversationDetailsSummaryCard session={session} />
      <PhrasesSection session={session} />
      <DeleteConversationFooter
        session={session}
        showToastOnDeletion={showToastOnDeletion}
        onDeleted={leave}
      />
    </RivuzeScrollingChildPage>
  );
});

const styles = StyleSheet.create({
  empty: {
    ...rivuzeFontsV2.base,
    margin: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.core800,
  },
});
