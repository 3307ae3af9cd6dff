/*
 * Lays a panel with a yes and a no button over the content of its parent. It keeps no answer: a
 * press goes to `onAnswer` as true or false, and the parent sends it and passes the state back as
 * `sending`, which both buttons receive. Whether the panel shows at all is up to the parent, too.
 */
import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AdherencePromptButton } from '../AdherencePromptButton';
import { useObstacle } from '../useAnswers';

interface AdherencePromptProps {
  /** The question, for screen readers only, as the page shows it above the widget. */
  question: string;
  /** The answer that is on its way to the service. */
  sending: boolean | undefined;
  onAnswer: (isAdhered: boolean) => void;
  onDismiss: () => void;
  /** The room above and below the question. */
  adherencePromptPadding?: number;
  /**
   * Left out, it hides the link, and then nothing here calls `onDismiss`.
   */
  isDismissLinkVisible?: boolean;
}

/**
 * The panel is positioned absolutely and adds no height to its parent, so the widget takes this as
 * its minimum height while it asks.
 */
export const ADHERENCE_PROMPT_HEIGHT = 144;

/** Asks whether today is done. It covers the week. */
export function AdherencePrompt({
  question,
  sending,
  onAnswer,
  onDismiss,
  adherencePromptPadding = 0,
  isDismissLinkVisible,
}: AdherencePromptProps) {
  // Stands above the buttons, so that the person reads before a press why an answer can't be kept,
  // for example without a network.
  const obstacle = useObstacle();

  return (
    <View
      role="group"
      aria-label={question}
      style={[styles.panel, { paddingVertical: adherencePromptPadding }]}
    >
      {obstacle && <RivuzeText style={styles.obstacle}>{obstacle}</RivuzeText>}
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
  obstacle: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  buttons: { flexDirection: 'row', gap: rivuzeSpacing.base },
});
