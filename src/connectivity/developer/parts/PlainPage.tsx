/*
 * Gives the developer pages their frame: a bar with a back button and title, and a column below it
 * for the content. The frame itself doesn't scroll, so content that may outgrow the screen belongs
 * in a `Scroller`, which takes the height that its siblings leave.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A page with a title and a column. Only the content of a `Scroller` scrolls. */
export function PlainPage({ title, children }: PropsWithChildren<{ title: string }>) {
  // The insets are padding on the page, so its background also fills the space behind them.
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        <RivuzeHeaderBackButton onPress={back} />
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
      </View>
      <View style={styles.column}>{children}</View>
    </View>
  );
}

/**
 * With the keyboard open, a tap on a button in here works at once instead of just closing the
 * keyboard.
 */
export function Scroller({ children }: PropsWithChildren) {
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

/**
 * `flex: 1` on both the column and the scroller ties their height to the page, so long content
 * scrolls inside it and what stands below stays in view.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h4, flexShrink: 1 },
  column: {
    flex: 1,
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    paddingTop: rivuzeSpacing.small,
  },
  scroller: { flex: 1 },
  content: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.small },
});
