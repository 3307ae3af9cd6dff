import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeButtonStacked, RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

export interface AnswerActions {
  onYes: () => void;
  onNo: () => void;
}

export interface SupportAction {
  onMoreHelp: () => void;
}

export interface ClosingActions extends SupportAction {
  onContinue: () => void;
}

export function Question({ children }: { children: string }) {
  return <RivuzeText style={styles.question}>{children}</RivuzeText>;
}

export function YesOrNo({ onYes, onNo }: AnswerActions) {
  return (
    <View style={styles.answers}>
      <RivuzeSecondaryButton
        title={getString('oobe_pairing_tutorial_bottom_sheet_yes')}
        onPress={onYes}
        containerStyle={styles.answer}
      />
      <RivuzeSecondaryButton
        title={getString('oobe_pairing_tutorial_bottom_sheet_no')}
        onPress={onNo}
        containerStyle={styles.answer}
      />
    </View>
  );
}

export function SupportButton({ onMoreHelp }: SupportAction) {
  return (
    <RivuzeButtonTextTransparent
      title={getString('oobe_pairing_tutorial_bottom_sheet_view_support_faq')}
      onPress={onMoreHelp}
    />
  );
}

export function ContinueOrSupport({ onContinue, onMoreHelp }: ClosingActions) {
  return (
    <RivuzeButtonStacked
      buttonProps={{
        style: 'primary',
        title: getString('oobe_pairing_tutorial_continue_with_setup'),
        onPress: onContinue,
      }}
      linkProps={{
        text: getString('oobe_pairing_tutorial_bottom_sheet_view_support_faq'),
        onPress: onMoreHelp,
      }}
    />
  );
}

const styles = StyleSheet.create({
  question: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  answers: { flexDirection: 'row', gap: rivuzeSpacing.base },
  answer: { flex: 1 },
});
