import { lexer, type Token, type Tokens } from 'marked';
import { memo, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { drawInline } from './drawInline';

function Heading({ depth, tokens }: Tokens.Heading) {
  const style = [styles.heading1, styles.heading2][depth - 1] ?? styles.heading3;
  return (
    <RivuzeText role="heading" aria-level={depth} style={[styles.heading, style]}>
      {drawInline(tokens)}
    </RivuzeText>
  );
}

function List({ ordered, items }: Tokens.List) {
  return (
    <View role="list">
      {items.map((item, index) => (
        <View key={index} role="listitem" style={styles.item}>
          {ordered ? (
            <View style={styles.circle}>
              <RivuzeText style={styles.number}>{index + 1}</RivuzeText>
            </View>
          ) : (
            <View style={styles.dot} />
          )}
          <View style={styles.itemContent}>
            <Blocks tokens={item.tokens} />
          </View>
        </View>
      ))}
    </View>
  );
}

function isKind<Kind extends Tokens.Heading | Tokens.List>(
  token: Token,
  type: Kind['type'],
): token is Kind {
  return token.type === type;
}

function Block({ token }: { token: Token }) {
  if (isKind<Tokens.Heading>(token, 'heading')) return <Heading {...token} />;
  if (isKind<Tokens.List>(token, 'list')) return <List {...token} />;
  if (token.type === 'blockquote') return <Blocks tokens={token.tokens ?? []} />;
  // Elements without a special style are shown as they were written.
  return <RivuzeText>{drawInline('tokens' in token ? token.tokens : [token])}</RivuzeText>;
}

const INVISIBLE = new Set(['space', 'def', 'hr']);

const Blocks = ({ tokens }: { tokens: readonly Token[] }) => (
  <View style={styles.blocks}>
    {tokens.map(
      (token, index) => !INVISIBLE.has(token.type) && <Block key={index} token={token} />,
    )}
  </View>
);

interface DetailsMarkdownProps {
  /**
   * The text in Markdown: headings, lists, bold and italic words. HTML and links are shown as plain
   * text.
   */
  children: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A longer text from outside the application, such as the lower part of a details page. */
export const DetailsMarkdown = memo(function DetailsMarkdown({
  children,
  containerStyle,
}: DetailsMarkdownProps) {
  const tokens = useMemo(() => lexer(children), [children]);
  return (
    <View style={containerStyle}>
      <Blocks tokens={tokens} />
    </View>
  );
});

const BULLET_SIZE = 20;
const DOT_SIZE = 8;

const styles = StyleSheet.create({
  blocks: { gap: rivuzeSpacing.small },
  heading: {
    marginTop: rivuzeSpacing.small,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  heading1: rivuzeFontsV2.capsLarge,
  heading2: rivuzeFontsV2.capsMedium,
  heading3: rivuzeFontsV2.capsBase,
  item: { flexDirection: 'row', paddingVertical: rivuzeSpacing.tiny },
  itemContent: {
    flex: 1,
    marginRight: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.small,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BULLET_SIZE,
    height: BULLET_SIZE,
    borderRadius: BULLET_SIZE / 2,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core300', 'brand200'),
  },
  number: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.brand700 },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginTop: 6,
    marginLeft: rivuzeSpacing.small,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
});
