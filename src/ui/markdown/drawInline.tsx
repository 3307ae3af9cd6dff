import type { Token } from 'marked';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2 } from '#ui/tokens';

function drawOne(token: Token, key: number): ReactNode {
  const content = 'tokens' in token && token.tokens ? drawInline(token.tokens) : undefined;
  switch (token.type) {
    case 'strong':
    case 'em':
    case 'del':
      return (
        <RivuzeText key={key} style={styles[token.type]}>
          {content}
        </RivuzeText>
      );
    case 'br':
      return '\n';
    case 'text':
    case 'escape':
    case 'codespan':
    case 'link':
    case 'image':
      return content ?? String(token.text);
    default:
      return content ?? token.raw.trim();
  }
}

/**
 * Draws the words within a block. Links only keep their words, and HTML is shown as it was written.
 */
export const drawInline = (tokens: readonly Token[] = []): ReactNode[] => tokens.map(drawOne);

const styles = StyleSheet.create({
  strong: { fontFamily: fontsV2.orlen.bold },
  em: { fontFamily: fontsV2.orlen.italic },
  del: { textDecorationLine: 'line-through' },
});
