import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { RivuzeNavigationScrollingChildPage } from './scrolling/scrollingPages';

/** The layout of a domain's developer pages: children one below the other, inside the margins. */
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
