import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { IcoInfo } from '#ui/icons';
import { KeepScreenAliveView } from '#ui/pages';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { phoneMicrophonePermission } from '../data/profile';
import type { VbmSession } from '../data/records';
import { MicrophoneAccess } from '../enrollment/shared';
import { InlineImage } from '../parts';
import { vbmL10n } from '../strings';
import { useJournal, VoiceJournalManager } from './useJournal';
import { VoiceJournalInformationView, VoiceJournalModalContent } from './VoiceJournalModalContent';

const { getString } = vbmL10n;

const ICON = { width: 24, height: 24, color: rivuzeColorsV2.brand600 };

function Invitation({ children }: { children: ReactNode }) {
  return (
    <View style={styles.page}>
      <RivuzeText role="heading" style={styles.title}>
        {getString('voice_journal_record_invitation')}
      </RivuzeText>
      <View style={styles.divider} />
      <RivuzeText style={styles.prompt}>{getString('voice_journal_initial_prompt')}</RivuzeText>
      {children}
    </View>
  );
}

interface StartRecordingContentProps {
  onStartPress: () => void;
  onInfoPress: () => void;
}

function StartRecordingContent({ onStartPress, onInfoPress }: StartRecordingContentProps) {
  return (
    <Invitation>
      <Pressable
        role="button"
        aria-label={getString('voice_journal_information_title')}
        testID="see-information-test"
        onPress={onInfoPress}
        style={styles.information}
      >
        <InlineImage SVG={IcoInfo} svgProps={ICON} />
      </Pressable>
      <RivuzeButtonTextStandard
        title={getString('voice_journal_start_record')}
        testID="start-recording-test"
        onPress={onStartPress}
        buttonStyle={styles.button}
      />
    </Invitation>
  );
}

function StopRecordingContent({ onStopPress }: { onStopPress: () => void }) {
  return (
    <Invitation>
      <KeepScreenAliveView />
      <RivuzeButtonTextStandard
        title={getString('voice_journal_stop_recording')}
        testID="stop-recording-test"
        onPress={onStopPress}
        buttonStyle={styles.button}
      />
    </Invitation>
  );
}

function VoiceJournal({ sessionParam }: { sessionParam: VbmSession | null }) {
  const { phase, session, send } = useJournal(sessionParam);
  const [isInformationOpen, setIsInformationOpen] = useState(false);
  const hasStopped = phase === 'analysing' || phase === 'summary' || phase === 'nothing';
  // The content stays the same while the sheet closes.
  const [content, setContent] = useState(phase);
  if (hasStopped && content !== phase) setContent(phase);

  if (phase === 'refused') {
    return (
      <MicrophoneAccess goToSettings={() => void phoneMicrophonePermission.goToSettingsPage()} />
    );
  }
  return (
    <>
      {phase === 'recording' ? (
        <StopRecordingContent onStopPress={() => send('stopPressed')} />
      ) : (
        <StartRecordingContent
          onStartPress={() => send('startPressed')}
          onInfoPress={() => setIsInformationOpen(true)}
        />
      )}
      <RivuzeBottomSheet
        visible={isInformationOpen}
        accessibilityLabel={getString('voice_journal_information_title')}
        onCloseTouch={() => setIsInformationOpen(false)}
      >
        <VoiceJournalInformationView onHideModal={() => setIsInformationOpen(false)} />
      </RivuzeBottomSheet>
      <RivuzeBottomSheet
        visible={hasStopped}
        accessibilityLabel={getString('voice_journal_summary_title')}
        onCloseTouch={() => send('closed')}
      >
        <VoiceJournalModalContent
          isProcessing={content === 'analysing'}
          session={content === 'nothing' ? null : session}
          onHideModal={() => send('closed')}
        />
      </RivuzeBottomSheet>
    </>
  );
}

/** A voice journal: the person talks about their day, and sees how they sounded. */
export function VoiceJournalStartView({ sessionParam }: { sessionParam: VbmSession | null }) {
  if (VoiceJournalManager) return <VoiceJournal sessionParam={sessionParam} />;
  return <RivuzeText>{getString('voice_journal_not_available')}</RivuzeText>;
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: rivuzeSpacing.base },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: rivuzeColorsV2.core300 },
  prompt: { ...rivuzeFontsV2.base, textAlign: 'center' },
  information: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
  button: { alignSelf: 'stretch', marginTop: 'auto' },
});
