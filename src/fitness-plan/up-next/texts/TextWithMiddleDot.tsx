import { Fragment } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { range } from '#platform/utilities';
import { rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from './TextWithLoading';

interface TextWithMiddleDotProps {
  /** The number of texts. Those that are missing are loading. */
  numOfTexts: number;
  texts: readonly (string | undefined)[];
  dotColor: ColorValue;
  textStyle?: StyleProp<TextStyle>;
}

/** Shows short texts in a row, separated by dots. */
export function TextWithMiddleDot(props: TextWithMiddleDotProps) {
  return (
    <View style={styles.row}>
      {range(0, props.numOfTexts).map((index) => (
        <Fragment key={index}>
          {index > 0 && (
            <View testID="middle-dot" style={[styles.dot, { backgroundColor: props.dotColor }]} />
          )}
          <TextWithLoading
            placeholder="Strength ● Dumbbells"
            numberOfLines={1}
            style={[styles.text, props.textStyle]}
          >
            {props.texts[index]}
          </TextWithLoading>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    borderRadius: rivuzeSpacing.micro,
    marginHorizontal: rivuzeSpacing.tiny,
  },
});
