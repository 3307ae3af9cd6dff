/*
 * Shows a conversation's phrases as a count in the header, a pair of tabs and a chart. The phrases
 * are derived from the session, and the selected tab is local state that both the tabs and the
 * chart read, so a press on a tab updates the two together.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeColumnLayout } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../../data/records';
import { ToneListHeaderView } from '../../parts';
import { vbmL10n } from '../../strings';
import { type EmotionType, PETabs } from './PETabs';
import { getConversationPhrases } from './phrases/phrases';
import { ZoomedInPhrasesChart } from './ZoomedInPhrasesChart';

/** A chart with the phrases of a conversation. */
export function ConversationPhrasesWidget({ session }: { session: VbmSession }) {
  const [selectedPETab, setSelectedPETab] = useState<EmotionType>('positivity');
  // Recomputed when the session object is replaced, not when it's changed in place. Until then the
  // chart gets the same array, even when a tab press renders the widget again.
  const phrases = useMemo(() => getConversationPhrases(session), [session]);

  return (
    <View>
      <ToneListHeaderView
        title={vbmL10n.getString('vbm_session_details_phrases')}
        value={phrases.length}
      />
      <RivuzeColumnLayout rowStyleOverride={styles.row}>
        <PETabs selectedPETab={selectedPETab} onPETabSelect={setSelectedPETab} />
      </RivuzeColumnLayout>
      <ZoomedInPhrasesChart
        phrases={phrases}
        selectedPETab={selectedPETab}
        initialScrollPosition="left"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.base },
});
