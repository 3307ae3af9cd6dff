/*
 * Draws a heading and, below it, the children on a tinted block, evenly spaced.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { Heading } from '../parts/texts';

type SectionWithTitleProps = PropsWithChildren<{ title: string; indent?: boolean }>;

/**
 * The content is indented unless the caller passes false. The style array then holds a plain
 * false, which React Native skips.
 */
export function SectionWithTitle({ title, indent = true, children }: SectionWithTitleProps) {
  return (
    <View style={styles.section}>
      <Heading>{title}</Heading>
      <View style={[styles.content, indent && styles.indented]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: 10, marginBottom: 10, backgroundColor: rivuzeColorsV2.core100 },
  content: { gap: rivuzeSpacing.small, marginTop: rivuzeSpacing.small },
  indented: { marginLeft: 20 },
});
