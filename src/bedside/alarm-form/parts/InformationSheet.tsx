import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { alarmLocalization } from '#bedside/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeSpacing } from '#ui/tokens';

export interface InformationLine {
  text: string;
  isBold?: boolean;
}

interface InformationSheetProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  lines: readonly InformationLine[];
  buttonTestId?: string;
  /** Content under the lines. */
  children?: ReactNode;
}

/** A sheet that explains something, with the button "Got it". */
export function InformationSheet(props: InformationSheetProps) {
  const { visible, onClose, title, lines, buttonTestId, children } = props;

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onClose}
      headline={title}
      ctaButtonText={alarmLocalization.getString('confirmation_button_text')}
      ctaButtonOnPress={onClose}
      ctaButtonTestId={buttonTestId}
    >
      <View style={styles.lines}>
        {lines.map(({ text, isBold }) => (
          <RivuzeText key={text} style={isBold && styles.bold}>
            {text}
          </RivuzeText>
        ))}
        {children}
      </View>
    </RivuzeBottomSheetContent>
  );
}

const styles = StyleSheet.create({
  lines: { gap: rivuzeSpacing.base },
  bold: { fontFamily: fontsV2.orlen.bold },
});
