/*
 * Splits a text at its square brackets and draws the pieces as nested texts, so that they flow as
 * one paragraph.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';

interface TextWithHighlightProps {
  text: string;
  highlightedStyle: StyleProp<TextStyle>;
  unhighlightedStyle: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The capturing group makes `split` keep the bracketed pieces: 'Lose [5 kg] now' gives 'Lose ',
 * '[5 kg]' and ' now'. A lone '[]' stays plain, as one character is required inside. Without a `g`
 * flag, `test` carries no position from piece to piece.
 */
const BRACKETED = /(\[.[^\]]*\])/s;

/** Draws one paragraph, in which words in square brackets are highlighted. */
export const TextWithHighlight = (props: TextWithHighlightProps) => (
  <View style={[styles.container, props.containerStyle]}>
    <RivuzeText style={styles.text}>
      {props.text
        .split(BRACKETED)
        .filter(Boolean)
        .map((piece, index) => {
          const isHighlighted = BRACKETED.test(piece);
          return (
            <RivuzeText
              key={index}
              style={isHighlighted ? props.highlightedStyle : props.unhighlightedStyle}
            >
              {isHighlighted ? piece.slice(1, -1) : piece}
            </RivuzeText>
          );
        })}
    </RivuzeText>
  </View>
);

const styles = StyleSheet.create({
  container: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline' },
  text: { flexShrink: 1 },
});
