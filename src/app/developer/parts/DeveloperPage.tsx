/*
 * Puts a page's content in a scrolling child page, inside a column that sets the padding and the
 * gaps.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

/** The usual page for developers, with one column. */
export function DeveloperPage({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      <Column>{children}</Column>
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * Exported for pages that need another container or header but the same spacing, such as the
 * notifications page.
 */
export function Column({ children }: PropsWithChildren) {
  return <View style={styles.column}>{children}</View>;
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
