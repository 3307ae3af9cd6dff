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

/** The header stays, or slides away, or slides away with the first content over its lower part. */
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
  /** "Scrolling" unless told otherwise. */
  headerMode?: HeaderMode;
  /** A child's `y`, as `onLayout` reports it, is the offset that brings it to the top. */
  scrollViewRef?: Ref<ScrollViewInstance>;
  /** A spinner under the header while the band syncs. Yes unless false. */
  shouldRenderSyncSpinner?: boolean;
}

interface RivuzeScrollingPageProps extends ScrollingProps {
  /** The page brings the header's background. */
  renderHeader: (header: { animationValue?: Animated.Value }) => ReactNode;
}

/** It tells the content when it is seen, which impressions rest on. */
const AnimatedScrollView = Animated.createAnimatedComponent(withIntersectionObserver(ScrollView));

const SUB_HEADER_PLACE = largeHeaderHeight - defaultHeaderHeight;

function layOut(headerMode: HeaderMode, headerHeight: number) {
  if (headerMode !== 'Scrolling-Overlap') {
    return { contentTop: headerHeight, backdropHeight: headerHeight };
  }
  // Some pages give the height of the sub-header's place alone. Nothing lies over the bar.
  const backdropHeight = Math.max(headerHeight, largeHeaderHeight);
  return { contentTop: backdropHeight - SUB_HEADER_PLACE, backdropHeight };
}

/** The content is at least as high as the screen leaves it, and brings its own gutters. */
export function RivuzeScrollingPage(props: RivuzeScrollingPageProps) {
  const { headerMode = 'Scrolling', shouldRenderSyncSpinner = true } = props;
  const { scrollViewRef, keyboardShouldPersistTaps = 'handled' } = props;
  const { bottom } = usePageInsets();
  const { scrollOffset, onScroll } = useScrollOffset(props.onScroll);

  const { contentTop, backdropHeight } = layOut(headerMode, heightOfHeader(props));
  const isStatic = headerMode === 'Static';
  const animationValue = isStatic ? undefined : scrollOffset;
  // A header that stays has the scroll view below it, one that slides lies over it.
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
