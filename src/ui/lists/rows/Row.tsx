import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { formatAccessible } from '#ui/strings';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RowProps {
  /** The row's texts for the screen reader, in this order. Undefined ones are left out. */
  spoken: readonly (string | undefined)[];
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * The row's content. It can't include controls, because keyboard and screen reader treat the row
   * as one element.
   */
  children: ReactNode;
}

/** A row over the full width, with the page's margins inside. With a handler, it's a button. */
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
  // With this padding, a row with one line has a height of 56, and one with two lines 72.
  texts: { flex: 1, paddingVertical: 15 },
  name: rivuzeFontsV2.medium,
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  // The chevron has space around it, so this moves its tip to the margin.
  arrow: { marginLeft: rivuzeSpacing.tiny, marginRight: -rivuzeSpacing.small },
});
