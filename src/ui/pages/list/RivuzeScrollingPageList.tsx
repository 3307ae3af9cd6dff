import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import {
  createElement,
  type FunctionComponent,
  memo,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { isIOS } from '#native';
import { PageRoomContext, usePageRoom } from '#ui/first-view';
import { defaultHeaderHeight, HeaderTakesRoom, useSlideAway } from '#ui/headers';
import { withIntersectionObserver } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { frameStyles } from '../frame/frameStyles';
import { placeBelowHeader } from '../frame/placeBelowHeader';
import { ScreenFrame } from '../frame/ScreenFrame';
import { SyncBadge } from '../frame/SyncBadge';
import { usePageInsets } from '../frame/usePageInsets';
import { useScrollOffset } from '../frame/useScrollOffset';
import { FlashListRow } from './FlashListRow';

export interface ScrollingPageListItem {
  /** The entry's key, which is unique in the list. */
  key: string;
  /**
   * This is declared as a method, because methods accept a component that needs more than `object`.
   */
  component: { draw(props: object): ReturnType<FunctionComponent> }['draw'];
  /** The component's props. While this stays the same object, the entry isn't redrawn. */
  data?: object;
}

type ListSettings = Omit<
  FlashListProps<ScrollingPageListItem>,
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'CellRendererComponent'
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
>;

export interface ScrollingPageListHandle {
  scrollToTop: () => void;
}

interface RivuzeScrollingPageListProps {
  listData: readonly ScrollingPageListItem[];
  /** A header of any height. It scrolls away with the entries. */
  header?: ReactNode;
  refreshControl?: ScrollViewProps['refreshControl'];
  /** How much of the header's lower end stays visible on iOS, for example its tabs. */
  iOSTabAnimationOffset?: number;
  /** Whether to show a spinner below the last entry. */
  bottomLoading?: boolean;
  /** Whether to show a spinner under the header while the band syncs. It's on by default. */
  shouldRenderSyncSpinner?: boolean;
  /**
   * The page's style. Its background also shows behind status bar and header. For the entries'
   * background, use the list's `style`.
   */
  containerStyle?: StyleProp<ViewStyle>;
  overrideListProps?: ListSettings;
  testID?: string;
  ref?: Ref<ScrollingPageListHandle>;
}

/** This list tells the entries when they are visible, for their impression events. */
const AnimatedFlashList = Animated.createAnimatedComponent(
  withIntersectionObserver<
    FlashListProps<ScrollingPageListItem>,
    FlashListRef<ScrollingPageListItem>
  >(FlashList),
);

/** Without this option, a new first entry would be hidden above the visible part. */
const NOT_ANCHORED = { disabled: true };

const Entry = memo(function Entry({ component, data }: Omit<ScrollingPageListItem, 'key'>) {
  return createElement(component, data);
});

const keyOf = ({ key }: ScrollingPageListItem) => key;

// The key resets the state, because rows are reused. Otherwise, an entry would get the state of an
// earlier one.
function drawEntry({ item }: { item: ScrollingPageListItem }) {
  return <Entry key={item.key} component={item.component} data={item.data} />;
}

function useHeaderHeight(header: ReactNode) {
  const ref = useRef<ViewInstance>(null);
  const [height, setHeight] = useState<number>(defaultHeaderHeight);
  // A covered page may report a height of zero.
  const noteHeight = (measured = 0) => measured > 0 && setHeight(measured);

  // The height is measured before painting, because a layout event comes later and the entries
  // would jump.
  useLayoutEffect(() => {
    noteHeight(ref.current?.getBoundingClientRect().height);
  }, [header]);

  return {
    headerHeight: header ? height : 0,
    ref,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => noteHeight(nativeEvent.layout.height),
  };
}

/** A page with many entries. It only draws those on and near the screen. */
export function RivuzeScrollingPageList({ ref, ...props }: RivuzeScrollingPageListProps) {
  const { header, shouldRenderSyncSpinner = true, overrideListProps: settings } = props;
  const { bottom } = usePageInsets();
  const { scrollOffset, onScroll } = useScrollOffset(settings?.onScroll);

  const list = useRef<FlashListRef<ScrollingPageListItem>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  }));

  const { headerHeight, ...measuredHeader } = useHeaderHeight(header);
  const { room, onRoomLayout } = usePageRoom(headerHeight, bottom);
  const heightThatStays = isIOS() ? (props.iOSTabAnimationOffset ?? 0) : 0;
  const slide = useSlideAway(scrollOffset, Math.max(headerHeight - heightThatStays, 0));
  const backgroundColor = StyleSheet.flatten([
    frameStyles.tinted,
    props.containerStyle,
  ])?.backgroundColor;

  return (
    <ScreenFrame testID={props.testID} style={[props.containerStyle, { backgroundColor }]}>
      {header ? (
        <Animated.View {...measuredHeader} style={[styles.header, { backgroundColor }, slide]}>
          <HeaderTakesRoom value>{header}</HeaderTakesRoom>
        </Animated.View>
      ) : null}
      {shouldRenderSyncSpinner && (
        <SyncBadge headerHeight={headerHeight} scrollOffset={scrollOffset} />
      )}
      <PageRoomContext value={room}>
        <AnimatedFlashList
          ref={list}
          testID="page-scroll-view"
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={NOT_ANCHORED}
          scrollEventThrottle={1}
          refreshControl={placeBelowHeader(props.refreshControl, headerHeight)}
          {...settings}
          style={[styles.list, settings?.style]}
          onScroll={onScroll}
          onLayout={(event) => {
            onRoomLayout(event);
            settings?.onLayout?.(event);
          }}
          data={props.listData}
          keyExtractor={keyOf}
          renderItem={drawEntry}
          CellRendererComponent={FlashListRow}
          ListHeaderComponent={<View style={{ height: headerHeight }} />}
          ListFooterComponent={
            <View style={{ paddingBottom: bottom }}>
              {props.bottomLoading && (
                <RivuzeActivityIndicator size={rivuzeSpacing.large} style={styles.loading} />
              )}
            </View>
          }
        />
      </PageRoomContext>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  list: { backgroundColor: rivuzeColorsV2.coreWhite },
  loading: { marginVertical: rivuzeSpacing.medium },
});
