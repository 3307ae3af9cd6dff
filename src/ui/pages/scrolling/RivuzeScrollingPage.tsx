import type { ReactNode, Ref } from 'react';
import {
  Animated,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

import { PageRoomContext, usePageRoom } from '#ui/first-view';
import {
  defaultHeaderHeight,
  type HeaderSizeProps,
  heightOfHeader,
  largeHeaderHeight,
  RivuzeHeaderAnimated,
} from '#ui/headers';
import { withIntersectionObserver } from '#ui/layout';
import { rivuzeHeaderBackgroundStyle } from '#ui/tokens';

import { frameStyles } from '../frame/frameStyles';
import { placeBelowHeader } from '../frame/placeBelowHeader';
import { ScreenFrame } from '../frame/ScreenFrame';
import { SyncBadge } from '../frame/SyncBadge';
import { usePageInsets } from '../frame/usePageInsets';
import { useScrollOffset } from '../frame/useScrollOffset';

/**
 * The header's behavior: it stays, or scrolls away, or scrolls away with the first content over its
 * lower part.
 */
export type HeaderMode = 'Static' | 'Scrolling' | 'Scrolling-Overlap';

export interface ScrollingProps
  extends
    HeaderSizeProps,
    Pick<
      ScrollViewProps,
      | 'refreshControl'
      | 'scrollEnabled'
      | 'keyboardShouldPersistTaps'
      | 'onScroll'
      | 'onLayout'
      | 'testID'
      | 'children'
    > {
  /** The header's behavior. By default, it's "Scrolling". */
  headerMode?: HeaderMode;
  /** The scroll view. To scroll to a child, use the `y` that its `onLayout` reports. */
  scrollViewRef?: Ref<ScrollViewInstance>;
  /** Whether to show a spinner under the header while the band syncs. It's on by default. */
  shouldRenderSyncSpinner?: boolean;
}

interface RivuzeScrollingPageProps extends ScrollingProps {
  /** Draws the header. The page adds the background. */
  renderHeader: (header: { animationValue?: Animated.Value }) => ReactNode;
}

/** This scroll view tells the content when it is visible, for impression events. */
const AnimatedScrollView = Animated.createAnimatedComponent(withIntersectionObserver(ScrollView));

const SUB_HEADER_PLACE = largeHeaderHeight - defaultHeaderHeight;

function layOut(headerMode: HeaderMode, headerHeight: number) {
  if (headerMode !== 'Scrolling-Overlap') {
    return { contentTop: headerHeight, backdropHeight: headerHeight };
  }
  // Some pages only give the height of the sub-header. No content lies over the bar.
  const backdropHeight = Math.max(headerHeight, largeHeaderHeight);
  return { contentTop: backdropHeight - SUB_HEADER_PLACE, backdropHeight };
}

/**
 * A scrolling page. Its content is at least as high as the remaining screen, and has its own
 * margins.
 */
export function RivuzeScrollingPage(props: RivuzeScrollingPageProps) {
  const { headerMode = 'Scrolling', shouldRenderSyncSpinner = true } = props;
  const { scrollViewRef, keyboardShouldPersistTaps = 'handled' } = props;
  const { bottom } = usePageInsets();
  const { scrollOffset, onScroll } = useScrollOffset(props.onScroll);

  const { contentTop, backdropHeight } = layOut(headerMode, heightOfHeader(props));
  const isStatic = headerMode === 'Static';
  const animationValue = isStatic ? undefined : scrollOffset;
  // A fixed header is above the scroll view, while a scrolling one lies over it.
  const covered = isStatic ? 0 : contentTop;
  const { room, onRoomLayout } = usePageRoom(covered, bottom);

  return (
    <ScreenFrame testID={props.testID} style={frameStyles.tinted}>
      <View style={frameStyles.paper}>
        <RivuzeHeaderAnimated
          height={backdropHeight}
          animationValue={animationValue}
          style={
            headerMode === 'Scrolling-Overlap'
              ? [frameStyles.tinted, styles.behindContent]
              : rivuzeHeaderBackgroundStyle.container
          }
        />
        {props.renderHeader({ animationValue })}
        {shouldRenderSyncSpinner && (
          <SyncBadge headerHeight={contentTop} scrollOffset={animationValue} />
        )}
        <AnimatedScrollView
          ref={scrollViewRef}
          testID="page-scroll-view"
          refreshControl={placeBelowHeader(props.refreshControl, covered)}
          scrollEnabled={props.scrollEnabled}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          scrollEventThrottle={1}
          onScroll={onScroll}
          onLayout={(event) => {
            onRoomLayout(event);
            props.onLayout?.(event);
          }}
          style={{ marginTop: contentTop - covered }}
          contentContainerStyle={[styles.content, { paddingTop: covered, paddingBottom: bottom }]}
        >
          <PageRoomContext value={room}>{props.children}</PageRoomContext>
        </AnimatedScrollView>
      </View>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  behindContent: { zIndex: 0 },
  content: { flexGrow: 1 },
});
