import { type ComponentType, type Ref, useCallback } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
  ScrollViewProps,
} from 'react-native';

import { ObserverContext } from './ObserverContext';
import {
  type ScrollingNode,
  useIntersectionObserverManager,
} from './useIntersectionObserverManager';

const SCROLL_EVENT_INTERVAL_MS = 100;

type ScrollingProps = Pick<
  ScrollViewProps,
  'onScroll' | 'onLayout' | 'onContentSizeChange' | 'scrollEventThrottle'
>;

function passOn<Node>(ref: Ref<Node> | undefined, node: Node | null) {
  if (typeof ref === 'function') ref(node);
  else if (ref) ref.current = node;
}

/**
 * Lets a scroll view or a list tell the `InView`s in it when they are visible.
 *
 *     withIntersectionObserver(ScrollView);
 *     withIntersectionObserver<FlashListProps<Row>, FlashListRef<Row>>(FlashList);
 *
 * For an `Animated.event` as `onScroll`, put `Animated.createAnimatedComponent` around the result.
 */
export function withIntersectionObserver<
  Props extends ScrollingProps,
  Node extends ScrollingNode = ScrollViewInstance,
>(Container: ComponentType<Props>) {
  return function ObservingContainer(props: Props & { ref?: Ref<Node> }) {
    const { ref, onScroll, onLayout, onContentSizeChange } = props;
    const { manager, setNode, handleScroll, handleLayout } = useIntersectionObserverManager();

    const attach = useCallback(
      (node: Node | null) => {
        setNode(node);
        passOn(ref, node);
      },
      [ref, setNode],
    );

    return (
      <ObserverContext value={manager}>
        <Container
          scrollEventThrottle={SCROLL_EVENT_INTERVAL_MS}
          {...props}
          ref={attach}
          onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) => {
            onScroll?.(event);
            handleScroll();
          }}
          onLayout={(event: LayoutChangeEvent) => {
            onLayout?.(event);
            handleLayout();
          }}
          onContentSizeChange={(width: number, height: number) => {
            onContentSizeChange?.(width, height);
            handleLayout();
          }}
        />
      </ObserverContext>
    );
  };
}
