/*
 * Gives developer pages a common frame: a scrolling page with a title, and the children in a
 * padded column with even gaps.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

export function DebugPage({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      <View style={styles.content}>{children}</View>
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * flexGrow lets the column fill a tall page, yet still grow past it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
