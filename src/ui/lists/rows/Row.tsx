import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { formatAccessible } from '#ui/strings';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RowProps {
  /** What the screen reader says, in this order. What is missing is left out. */
  spoken: readonly (string | undefined)[];
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /** No controls: to keyboard and screen reader the row is one thing. */
  children: ReactNode;
}

/** From edge to edge, with the page's gutters inside. A button if it has a handler. */
export function Row({ spoken, onPress, testID, style, children }: RowProps) {
  const description = extendsBaseProps({
    accessible: true,
    accessibilityLabel: spoken.flatMap((text) => (text ? formatAccessible(text) : [])).join(', '),
    testID,
  });

  if (!onPress) {
    return (
      <View {...description} role="group" style={[rowStyles.row, style]}>
        {children}
      </View>
    );
  }

  return (
    <Pressable
      {...description}
      role="button"
      onPress={() => onPress()}
      style={({ pressed }) => [rowStyles.row, style, pressed && rowStyles.pressed]}
    >
      {children}
    </Pressable>
  );
}

export function RowArrow() {
  return <CaretIcon style={rowStyles.arrow} />;
}

export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  // One line makes a row of 56, two one of 72.
  texts: { flex: 1, paddingVertical: 15 },
  name: rivuzeFontsV2.medium,
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  // The chevron has air around it: this brings its tip to the gutter.
  arrow: { marginLeft: rivuzeSpacing.tiny, marginRight: -rivuzeSpacing.small },
});
