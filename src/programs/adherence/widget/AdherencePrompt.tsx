import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { AdherencePromptButton } from '../AdherencePromptButton';

interface AdherencePromptProps {
  /** The page shows it above the widget. Here it's for the screen reader alone. */
  question: string;
  /** The answer that is on its way to the service. */
  sending: boolean | undefined;
  onAnswer: (isAdhered: boolean) => void;
  onDismiss: () => void;
  /** More room above and below. */
  adherencePromptPadding?: number;
  isDismissLinkVisible?: boolean;
}

export const ADHERENCE_PROMPT_HEIGHT = 144;

/** Asks whether today is done. It lies over the week. */
export function AdherencePrompt({
  question,
  sending,
  onAnswer,
  onDismiss,
  adherencePromptPadding = 0,
  isDismissLinkVisible,
}: AdherencePromptProps) {
  return (
    <View
      role="group"
      aria-label={question}
      style={[styles.panel, { paddingVertical: adherencePromptPadding }]}
    >
      <View style={styles.buttons}>
        <AdherencePromptButton
          value="YES"
          size="large"
          testID="adherence-prompt-yes"
          sending={sending}
          onPress={() => onAnswer(true)}
        />
        <AdherencePromptButton
          value="NO"
          size="large"
          testID="adherence-prompt-no"
          sending={sending}
          onPress={() => onAnswer(false)}
        />
      </View>
      {isDismissLinkVisible && (
        <RivuzeLinkButton
          testID="adherence-prompt-dismiss"
          text={getString('ridez_adherence_prompt_dismiss')}
          onPress={onDismiss}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    justifyContent: 'center',
    gap: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  buttons: { flexDirection: 'row', gap: rivuzeSpacing.base },
});
