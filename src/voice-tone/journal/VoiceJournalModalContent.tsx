import { StyleSheet } from 'react-native';

import { debugNavigate } from '#core/navigation';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../data/records';
import { SheetMessage } from '../live';
import { ToneActivityIndicator } from '../parts';
import { vbmL10n } from '../strings';

const { getString } = vbmL10n;

interface VoiceJournalSummaryProps {
  session: VbmSession;
  onPastReflections: () => void;
}

function VoiceJournalSummary({ session, onPastReflections }: VoiceJournalSummaryProps) {
  return (
    <>
      <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
        {getString('voice_journal_summary_title')}
      </RivuzeText>
      <RivuzeText testID="voice-journal-session-positivity" style={styles.positivity}>
        {Math.round(session.positivity)}
      </RivuzeText>
      <RivuzeText testID="voice-journal-congratulations-id" style={styles.text}>
        {getString('voice_journal_congratulations')}
      </RivuzeText>
      <RivuzeButtonTextStandard
        title={getString('voice_journal_see_past_reflections')}
        testID="voice-journal-summary-to-reflection"
        onPress={() => {
          onPastReflections();
          debugNavigate('PastReflectionsDebugPage');
        }}
      />
    </>
  );
}

export function VoiceJournalInformationView({ onHideModal }: { onHideModal: () => void }) {
  return (
    <SheetMessage
      title={getString('voice_journal_information_title')}
      text={getString('voice_journal_information_text')}
      testID="information-hide-modal-test"
      onHideModal={onHideModal}
    />
  );
}

interface VoiceJournalModalContentProps {
  isProcessing: boolean;
  session: VbmSession | null;
  onHideModal: () => void;
}

/** Shows the result of a recording. */
export function VoiceJournalModalContent({
  isProcessing,
  session,
  onHideModal,
}: VoiceJournalModalContentProps) {
  if (isProcessing) return <ToneActivityIndicator containerStyle={styles.processing} />;
  if (session) return <VoiceJournalSummary session={session} onPastReflections={onHideModal} />;
  return (
    <SheetMessage
      title={getString('live_mode_error_title')}
      text={getString('voice_journal_error_non_store_build')}
      testID="voice-journal-summary-try-again"
      onHideModal={onHideModal}
    />
  );
}

const styles = StyleSheet.create({
  processing: { alignItems: 'center', padding: rivuzeSpacing.xl },
  title: {
    ...rivuzeFontsV2.large,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  positivity: {
    ...rivuzeFontsV2.numberHero,
    marginBottom: rivuzeSpacing.base,
    textAlign: 'center',
  },
  text: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.large, textAlign: 'center' },
});
