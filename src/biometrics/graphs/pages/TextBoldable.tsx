import { StyleSheet } from 'react-native';

import { RivuzeText, type RivuzeTextProps } from '#ui/text';
import { fontsV2 } from '#ui/tokens';

const RUN = /(\*\*.*?\*\*)/;
const BOLD_RUN = /^\*\*(.+)\*\*$/;

/** A text in which **such runs** are bold. */
export function TextBoldable({ children, ...rest }: RivuzeTextProps) {
  const pieces = typeof children === 'string' ? children.split(RUN) : [];

  return (
    <RivuzeText {...rest}>
      {pieces.map((piece, index) => {
        const bold = BOLD_RUN.exec(piece)?.[1];
        if (!bold) return piece;
        return (
          <RivuzeText key={index} style={styles.bold}>
            {bold}
          </RivuzeText>
        );
      })}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({ bold: { fontFamily: fontsV2.orlen.bold } });
