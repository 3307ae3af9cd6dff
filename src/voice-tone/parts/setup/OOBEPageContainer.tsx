/*
 * Frames a set-up page: a scrolling column with the header and the children, and below it a fixed
 * footer, all on a gradient background. Each scroll report is stored as an offset and handed to
 * the background, which is how the gradient keeps up with the content. The insets are applied as
 * padding inside the gradient, so the color also reaches behind the screen's edges.
 */
import { type ReactNode, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

import { RivuzeBackgroundGradientContainer } from '#ui/layout';
import { usePageInsets } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing, selectForMireoLite } from '#ui/tokens';

/** The time between two reports of the scroll position. */
const SCROLL_EVENT_MS = 8;

/**
 * Chosen once, when the module loads, and not again on each render.
 */
const GRADIENT_COLOR = selectForMireoLite(rivuzeColorsV2.coreWhite, '#EFF5ED');

interface OOBEPageContainerProps {
  renderHeader?: () => ReactNode;
  /** A footer that stays visible at the bottom. */
  renderFooter?: () => ReactNode;
  children?: ReactNode;
}

/** A page of the tone set-up. Its soft color scrolls away with the content. */
export function OOBEPageContainer({
  renderHeader,
  renderFooter,
  children,
}: OOBEPageContainerProps) {
  const [contentOffset, setContentOffset] = useState(0);
  const { top, right, bottom, left } = usePageInsets();

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // The sign is flipped because content moves up as the scroll position grows: at y = 120 the
    // gradient gets position -120. Pulling past the top on iOS gives a negative y and so a
    // positive position.
    setContentOffset(-nativeEvent.contentOffset.y);
  }

  return (
    <RivuzeBackgroundGradientContainer color={GRADIENT_COLOR} position={contentOffset}>
      <View
        style={[
          styles.page,
          { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
        ]}
      >
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={styles.scrollContent}
          onScroll={followScroll}
          scrollEventThrottle={SCROLL_EVENT_MS}
        >
          <View style={styles.column}>
            {renderHeader?.()}
            {children}
          </View>
        </ScrollView>
        {renderFooter && <View style={styles.footer}>{renderFooter()}</View>}
      </View>
    </RivuzeBackgroundGradientContainer>
  );
}

/**
 * The growing content container fills the page even when the content is short, while longer
 * content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flex: 1 },
  scrollContent: { flexGrow: 1 },
  column: {
    flexGrow: 1,
    justifyContent: 'flex-start',
    padding: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  footer: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.small,
    paddingBottom: rivuzeSpacing.base,
  },
});
