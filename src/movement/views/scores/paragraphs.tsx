import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

/** Renders one paragraph for each line. */
export const renderParagraphs = (text: string, style?: StyleProp<TextStyle>): ReactNode[] =>
  text.split('\n').map((line, index) => (
    <RivuzeText key={index} style={[rivuzeFontsV2.paragraphBase, style]}>
      {line}
    </RivuzeText>
  ));
