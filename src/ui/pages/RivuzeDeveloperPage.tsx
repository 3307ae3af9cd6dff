import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { RivuzeNavigationScrollingChildPage } from './scrolling/scrollingPages';

/** For a domain's developer pages: its children stand one below the other, inside the gutter. */
export function RivuzeDeveloperPage({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      <View style={styles.content}>{children}</View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
