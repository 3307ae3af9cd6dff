/*
 * Lays out a toast's content in a row, on a rounded bar with a shadow. The caller supplies the
 * content as children, while `text` serves as the accessible label of the whole bar.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import type { Icon } from '#ui/icons';
import { formatAccessible } from '#ui/strings';
import { cornerRadius, minTouchSize, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * What both kinds of toast pass on to the bar. The bar doesn't draw `icon` itself; the views place
 * it among the children.
 */
export interface ToastViewProps {
  text: string;
  testID: string;
  backgroundColor: ColorValue;
  icon?: Icon;
}

/** The bar of both kinds of toast. A browser announces it when it appears. */
export function ToastBar({
  text,
  testID,
  backgroundColor,
  children,
}: ToastViewProps & { children: ReactNode }) {
  return (
    <View
      role="status"
      aria-label={formatAccessible(text)}
      testID={testID}
      style={[styles.bar, { backgroundColor }]}
    >
      {children}
    </View>
  );
}

/**
 * The height is a minimum, so a message of several lines makes the bar taller.
 */
const styles = StyleSheet.create({
  bar: {
    ...rivuzeShadowsV2.shadow200,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: cornerRadius,
  },
});
