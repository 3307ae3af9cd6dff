import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NativePictureProps } from './NativePictureProps';

export function PictureBox({
  style,
  testID,
  accessibilityLabel,
  children,
}: PropsWithChildren<NativePictureProps>) {
  return (
    <View
      style={[styles.box, style]}
      testID={testID}
      {...(accessibilityLabel && {
        accessible: true,
        role: 'img',
        'aria-label': accessibilityLabel,
      })}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
