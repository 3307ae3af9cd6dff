import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 as fonts, rivuzeSpacing as spacing } from '#ui/tokens';

interface SplitParagraphsProps {
  multiLineText: string;
  style?: StyleProp<TextStyle>;
}

/** Draws a text with one element for each line. */
export const SplitParagraphs = ({ multiLineText, style }: SplitParagraphsProps) =>
  multiLineText.split('\n').map((line, index, lines) => (
    <RivuzeText key={index} style={[fonts.base, style, index < lines.length - 1 && styles.hasNext]}>
      {line}
    </RivuzeText>
  ));

const styles = StyleSheet.create({ hasNext: { marginBottom: spacing.base } });
