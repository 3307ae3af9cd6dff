import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RivuzeNumberedListProps {
  texts?: readonly string[];
  /** Elements instead of `texts`, for steps that are more than a text. */
  elements?: readonly ReactNode[];
  textStyle?: StyleProp<TextStyle>;
  numberStyle?: StyleProp<TextStyle>;
  circleStyle?: StyleProp<ViewStyle>;
  /** The style of the whole list. */
  componentStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A numbered list. Each number is white in a filled circle. */
export function RivuzeNumberedList(props: RivuzeNumberedListProps) {
  const steps: readonly ReactNode[] = props.elements ?? props.texts ?? [];

  return (
    <View role="list" {...createTestIDProp(props.testID)} style={props.componentStyle}>
      {steps.map((step, index) => (
        <View key={index} role="listitem" style={styles.step}>
          <View style={[styles.circle, props.circleStyle]}>
            <RivuzeText style={[styles.number, props.numberStyle]}>{index + 1}</RivuzeText>
          </View>
          <View style={styles.content}>
            {typeof step === 'string' ? (
              <RivuzeText style={props.textStyle}>{step}</RivuzeText>
            ) : (
              step
            )}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.small },
  circle: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: rivuzeSpacing.medium,
    minHeight: rivuzeSpacing.medium,
    borderRadius: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  number: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.coreWhite },
  content: { flex: 1, justifyContent: 'center' },
});
