/*
 * Draws a heading, a text and any children below them. It takes up the free height and so pushes
 * what follows it down.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { spacing, textStyles } from './look';

export function Statement({
  title,
  text,
  children,
}: PropsWithChildren<{ title: string; text: string }>) {
  return (
    <View style={styles.statement}>
      <Text role="heading" style={textStyles.title}>
        {title}
      </Text>
      <Text style={textStyles.body}>{text}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  statement: { flex: 1, gap: spacing.small },
});
