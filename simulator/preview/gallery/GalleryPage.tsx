/*
 * Lays out a gallery page: a header with the title and perhaps a way back, above content that
 * scrolls.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RivuzeText } from '#ui/text';
import {
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeHeaderBackgroundStyle,
  rivuzeHeaderFontParent,
  rivuzeSpacing,
} from '#ui/tokens';

interface GalleryPageProps {
  title: string;
  /**
   * Without it the page has no button, as on the list of rooms itself.
   */
  onBack?: () => void;
  children: ReactNode;
}

/** A page of the gallery. It uses only tokens, so that it works while any component is broken. */
export function GalleryPage({ title, onBack, children }: GalleryPageProps) {
  // The top inset pads the header, so its background also fills the area behind the status bar.
  // The bottom inset pads the scrolled content instead of the page, so the content can use the
  // full height and its end still clears the screen's lower edge.
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={styles.page}>
      <View style={[rivuzeHeaderBackgroundStyle.container, { paddingTop: top }]}>
        <View style={styles.bar}>
          <RivuzeText role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </RivuzeText>
          {onBack && (
            <Pressable role="button" onPress={onBack} style={styles.back}>
              <RivuzeText style={styles.backLabel}>All rooms</RivuzeText>
            </Pressable>
          )}
        </View>
      </View>
      <ScrollView
        testID="gallery-page"
        contentContainerStyle={{ paddingBottom: bottom + rivuzeSpacing.medium }}
      >
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * The title takes all free width, which keeps the button at the end of the bar and cuts a long
 * title to one line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    height: rivuzeSpacing.huge,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeHeaderFontParent, flex: 1 },
  back: { justifyContent: 'center', minHeight: minTouchSize },
  backLabel: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brand650 },
});
