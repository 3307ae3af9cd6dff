import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';

/** Texts by the names in braces that they take the place of. A name may hold blanks. */
export type DynamicTextDictionary = Readonly<Partial<Record<string, string>>>;

/** What the dictionary lacks stays as it is. */
export const replaceDynamicText = (text: string, dictionary: DynamicTextDictionary): string =>
  text.replace(/\{(.[^}]*)\}/gs, (placeholder, key: string) =>
    Object.hasOwn(dictionary, key) ? (dictionary[key] ?? placeholder) : placeholder,
  );

interface TextWithHighlightProps {
  text: string;
  replacements: DynamicTextDictionary;
  highlightedStyle: StyleProp<TextStyle>;
  unhighlightedStyle: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const BRACKETED = /(\[.[^\]]*\])/s;

/** One paragraph, in which what stands in square brackets is highlighted. */
export const TextWithHighlight = (props: TextWithHighlightProps) => (
  <View style={[styles.container, props.containerStyle]}>
    <RivuzeText style={styles.text}>
      {replaceDynamicText(props.text, props.replacements)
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
