import { useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import {
  LiveSentimentView as NativeRecordingView,
  type LiveSentimentHandle,
} from '#native/live-sentiment';
import { KeepScreenAliveView } from '#ui/pages';
import { RivuzeBottomSheet } from '#ui/sheets';

import { VbmNeutralEmoji } from '../pictures';
import { vbmL10n } from '../strings';
import { LiveSentimentModalContent } from './LiveSentimentModalContent';
import { useLiveMode } from './useLiveMode';

const FACE_SIZE = 72;

interface LiveSentimentViewProps {
  /** Whether the live tab's switch covers part of the view. */
  accountForLivePageToggle: boolean;
}

/** Lets the phone listen to a conversation, and shows how the person sounded. */
export function LiveSentimentView({ accountForLivePageToggle }: LiveSentimentViewProps) {
  const view = useRef<LiveSentimentHandle>(null);
  const { phase, isInFront, session, hideModal } = useLiveMode(view);
  const hasStopped = phase !== 'idle' && phase !== 'recording';
  // The content stays the same while the sheet closes.
  const [content, setContent] = useState(phase);
  if (hasStopped && content !== phase) setContent(phase);

  return (
    <View style={styles.page}>
      <KeepScreenAliveView />
      {isInFront && <StatusBar barStyle="light-content" />}
      <NativeRecordingView
        ref={(present) => {
          // The last view is kept, because during a redraw there is none, and the page may be left
          // at that moment.
          if (present) view.current = present;
        }}
        showEmojis
        face={<VbmNeutralEmoji width={FACE_SIZE} height={FACE_SIZE} />}
        accountForLivePageToggle={accountForLivePageToggle}
        style={styles.page}
      />
      <RivuzeBottomSheet
        testID="tone-summary-bottom-sheet-test-id"
        accessibilityLabel={vbmL10n.getString('vbm_live_mode_summary_title')}
        visible={isInFront && hasStopped}
        onCloseTouch={hideModal}
      >
        <LiveSentimentModalContent
          isProcessing={content === 'analysing' || content === 'loading'}
          session={content === 'nothing' ? null : session}
          onHideModal={hideModal}
        />
      </RivuzeBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
