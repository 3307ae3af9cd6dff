/*
 * Shows a header with the number of conversations and, below it, either the list or an empty
 * state. The sessions are filtered first, and the result feeds the count, the choice and the list,
 * so the three can't disagree. The empty state has two variants, which a feature chooses between.
 */
import { StyleSheet, View } from 'react-native';

import { BinaryFeatureAwareComponent } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../../data/records';
import { VbmSummaryPageWithToneCapableAccessoryFeature } from '../../features';
import { ToneListHeaderView } from '../../parts';
import { VbmConversationEmpty, VbmConversationEmptyNoAccessory } from '../../pictures';
import { vbmL10n } from '../../strings';
import { ConversationList } from './ConversationList';
import { useOnlyNonAdcSessions } from './lists';

export const CONVERSATION_LIST_HEADER_TEST_ID = 'vbm-landing-page-list-header-view';
export const EMPTY_CONVERSATION_LIST_TEST_ID = 'vbm-landing-page-empty-conversation-list';
const CONVERSATION_LIST_TEST_ID = 'vbm-landing-page-conversation-list';

interface ConversationListAndHeaderProps {
  /**
   * All sessions of the day. The caller doesn't need to filter them.
   */
  sessions: readonly VbmSession[];
  onClickCell: (session: VbmSession) => void;
}

/** The day's conversations, without those that the band heard on its schedule. */
export function ConversationListAndHeader({
  sessions,
  onClickCell,
}: ConversationListAndHeaderProps) {
  // Use this rather than the sessions below. If five come in and the filter leaves none, the
  // header says 0 and the empty state appears, although the day had sessions.
  const listed = useOnlyNonAdcSessions(sessions);
  // The header is drawn in both cases. The two bodies have different test IDs, so a test can tell
  // which one is shown.
  return (
    <View>
      <ToneListHeaderView
        title={vbmL10n.getString('vbm_sessions_conversations')}
        value={listed.length}
        testID={CONVERSATION_LIST_HEADER_TEST_ID}
      />
      {listed.length === 0 ? (
        <View testID={EMPTY_CONVERSATION_LIST_TEST_ID}>
          <FeatureAwareEmptyConversationList />
        </View>
      ) : (
        <View testID={CONVERSATION_LIST_TEST_ID}>
          <ConversationList sessions={listed} onClickCell={onClickCell} />
        </View>
      )}
    </View>
  );
}

function FeatureAwareEmptyConversationList() {
  // Both variants carry the same message. The unlocked one shows it as text above the picture,
  // while the locked one has only the picture and gives the message to screen readers as its
  // label. A change of the string affects both.
  const text = vbmL10n.getString('vbm_sessions_empty_description');
  return (
    <BinaryFeatureAwareComponent
      {...VbmSummaryPageWithToneCapableAccessoryFeature}
      unlockedComponent={
        <View style={styles.empty}>
          <RivuzeText style={styles.text}>{text}</RivuzeText>
          <VbmConversationEmpty width="95%" />
        </View>
      }
      lockedComponent={
        <View style={styles.empty}>
          <VbmConversationEmptyNoAccessory width="95%" accessibilityLabel={text} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.medium },
  text: {
    marginHorizontal: rivuzeSpacing.medium,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
