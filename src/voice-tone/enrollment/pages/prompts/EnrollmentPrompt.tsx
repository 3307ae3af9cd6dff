import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { calculateColumns } from '../../../parts';
import { VbmSuccessCheckmark } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { ListeningAnimation } from './ListeningAnimation';
import { PROMPTS } from './prompts';
import type { PromptsState } from './promptsTable';

const { getString } = vbmL10n;

function ReadingStatus({
  phase,
  onContinue,
}: {
  phase: PromptsState['phase'];
  onContinue: () => void;
}) {
  const width = 1.25 * calculateColumns(useSafeWindowDimensions().width).oneColWidth;
  const height = (5 / 7) * width;

  if (phase === 'waiting') {
    return (
      <RivuzeButtonTextStandard
        title={getString('enrollment_prompt_start_reading_button_text')}
        allCapsTitle
        testID="start-reading-button"
        onPress={onContinue}
        buttonStyle={styles.button}
      />
    );
  }
  if (phase === 'heard') return <VbmSuccessCheckmark width={height} height={height} />;
  if (phase === 'listening') return <ListeningAnimation width={width} height={height} />;
  return <View style={{ height }} />;
}

interface EnrollmentPromptProps {
  state: PromptsState;
  onContinue: () => void;
}

/** The text to read aloud, and whether it is heard. */
export function EnrollmentPrompt({ state, onContinue }: EnrollmentPromptProps) {
  const { text, author, bookTitle } = PROMPTS[state.index] ?? {};

  return (
    <View style={styles.prompt}>
      <View>
        <RivuzeText testID="enrollment-prompt-text" style={styles.text}>
          {text}
        </RivuzeText>
        <RivuzeText style={styles.source}>{author}</RivuzeText>
        <RivuzeText style={styles.source}>{bookTitle}</RivuzeText>
      </View>
      <View style={styles.status}>
        <ReadingStatus phase={state.phase} onContinue={onContinue} />
        <RivuzeText style={styles.progress}>
          {getString('enrollment_prompt_progress', {
            number: String(state.index + 1),
            total: String(PROMPTS.length),
          })}
        </RivuzeText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { flexGrow: 1, justifyContent: 'space-between', gap: rivuzeSpacing.medium },
  text: {
    ...rivuzeFontsV2.serifLarge,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.coreDark,
  },
  source: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core800 },
  status: { alignItems: 'center', gap: rivuzeSpacing.base },
  button: { alignSelf: 'stretch' },
  progress: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
