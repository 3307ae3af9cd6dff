/*
 * Draws one list item, a number in a circle beside its text, with optional styles from the caller.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ConnectivityNumberedPointProps {
  /** The point's index, from 0. */
  index: number;
  text: string;
  /**
   * The optional styles come last in their style arrays, so they override the defaults one
   * property at a time.
   */
  circleStyle?: StyleProp<ViewStyle>;
  numberStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * `memo` skips a render while the props are shallowly equal. Styles created once outside the
 * component keep that working, whereas an inline style object would be new on each render.
 */
export const ConnectivityNumberedPoint = memo(function ConnectivityNumberedPoint(
  props: ConnectivityNumberedPointProps,
) {
  return (
    <View role="listitem" style={styles.point}>
      <View style={[styles.circle, props.circleStyle]}>
        <RivuzeText style={[rivuzeFontsV2.tiny, props.numberStyle]}>{props.index + 1}</RivuzeText>
      </View>
      <RivuzeText style={[styles.text, props.textStyle]}>{props.text}</RivuzeText>
    </View>
  );
});

/**
 * The height of the circle and of a line of text, so that the number is level with the first words.
 */
const HEIGHT = 20;

/**
 * The circle has minimum sizes rather than fixed ones, so a wider number can stretch it.
 */
const styles = StyleSheet.create({
  point: { flexDirection: 'row', alignItems: 'flex-start', gap: rivuzeSpacing.base },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: HEIGHT,
    minHeight: HEIGHT,
    borderRadius: HEIGHT,
    backgroundColor: rivuzeColorsV2.brand200,
  },
  text: { ...rivuzeFontsV2.base, flex: 1, lineHeight: HEIGHT },
});
