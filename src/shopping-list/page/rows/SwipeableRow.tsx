import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  Pressable,
  StyleSheet,
  useAnimatedValue,
  View,
  type ViewProps,
} from 'react-native';

import { getDeviceWidth } from '#nutrition/parts';
import { Log } from '#platform/utilities';
import { useLastingHandler } from '#ui/base';
import { easeTo } from '#ui/layout';
import { rivuzeColorsV2 } from '#ui/tokens';

import { follow, letGo, type RowEnds, sideOf } from './swipe';
import type { Swipeable } from './useSwipeableState';

export const DEFAULT_SWIPE_BUTTON_WIDTH = 75;

const LOG_TAG = 'SWIPEABLE_COMPONENT';
const RECENTERING_MS = 250;
const ACTION_MS = 200;
/** Within this distance, the finger may still want to press or to scroll. */
const SLOP = 10;

/** Keeps a browser from handling every finger that moves. A phone ignores it. */
const LEAVES_ONLY_SCROLLING = { touchAction: 'pan-y' };

interface SwipeableRowProps extends ViewProps {
  /** What a swipe to the right uncovers, as buttons or as an action that the whole swipe does. */
  leftButtons?: readonly ReactNode[];
  leftContent?: ReactNode;
  leftButtonWidth?: number;
  onLeftActionComplete?: () => void;
  /** What a swipe to the left uncovers. */
  rightButtons?: readonly ReactNode[];
  rightContent?: ReactNode;
  rightButtonWidth?: number;
  onRightActionComplete?: () => void;
  /**
   * Called with the row when a swipe starts, and without one when somebody touches the open row.
   */
  recenterAndSetActiveSwipeable: (row?: Swipeable) => void;
}

function useWarning(side: 'left' | 'right', hasBoth: boolean): void {
  useEffect(() => {
    if (hasBoth) {
      Log.warn(LOG_TAG, `Both ${side} content and buttons are defined; buttons will be ignored`);
    }
  }, [side, hasBoth]);
}

/** A row that slides aside, and uncovers what can be done with it. */
export function SwipeableRow({
  leftButtons = [],
  leftContent,
  leftButtonWidth = DEFAULT_SWIPE_BUTTON_WIDTH,
  onLeftActionComplete,
  rightButtons = [],
  rightContent,
  rightButtonWidth = DEFAULT_SWIPE_BUTTON_WIDTH,
  onRightActionComplete,
  recenterAndSetActiveSwipeable,
  children,
  ...props
}: SwipeableRowProps) {
  useWarning('left', !!leftContent && leftButtons.length > 0);
  useWarning('right', !!rightContent && rightButtons.length > 0);
  const ends: RowEnds = {
    left: { isAction: !!leftContent, buttonsWidth: leftButtons.length * leftButtonWidth },
    right: { isAction: !!rightContent, buttonsWidth: rightButtons.length * rightButtonWidth },
  };

  const translateX = useAnimatedValue(0);
  const place = useRef({ restsAt: 0, offset: 0 });
  const [uncovered, setUncovered] = useState<'left' | 'right'>();

  function moveTo(restsAt: number, duration = RECENTERING_MS, onArrival?: () => void) {
    place.current = { restsAt, offset: restsAt };
    easeTo(translateX, restsAt, duration, Easing.linear).start(({ finished }) => {
      if (!finished) return;
      if (restsAt === 0) setUncovered(undefined);
      onArrival?.();
    });
  }

  const recenter = useLastingHandler(() => moveTo(0));
  const [self] = useState<Swipeable>(() => ({ recenter }));

  const start = useLastingHandler(() => {
    translateX.stopAnimation();
    recenterAndSetActiveSwipeable(self);
  });
  const move = useLastingHandler((distance: number) => {
    const offset = follow(place.current.restsAt + distance, ends);
    place.current.offset = offset;
    translateX.setValue(offset);
    if (offset !== 0) setUncovered(sideOf(offset));
  });
  const end = useLastingHandler(() => {
    const outcome = letGo(place.current.offset, ends);
    if ('restsAt' in outcome) moveTo(outcome.restsAt);
    else if (outcome.completes === 'left') {
      moveTo(getDeviceWidth(), ACTION_MS, onLeftActionComplete);
    } else moveTo(0, ACTION_MS, onRightActionComplete);
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dx) > SLOP && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderGrant: start,
      onPanResponderMove: (_, { dx }) => move(dx),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
      // Otherwise the list would take the finger back as soon as it strays.
      onPanResponderTerminationRequest: () => false,
    }),
  );

  const beneath = {
    left: leftContent ?? Children.toArray(leftButtons),
    right: rightContent ?? Children.toArray(rightButtons),
  };
  return (
    <View {...props} style={[styles.row, props.style]}>
      {uncovered && (
        <View
          style={[
            styles.beneath,
            !ends[uncovered].isAction && { width: ends[uncovered].buttonsWidth },
            uncovered === 'left' ? styles.atLeft : styles.atRight,
          ]}
        >
          {beneath[uncovered]}
        </View>
      )}
      <Animated.View {...panHandlers} style={[styles.content, { transform: [{ translateX }] }]}>
        {children}
        {uncovered && (
          // A touch on an open row closes it, and presses nothing in it.
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={() => recenterAndSetActiveSwipeable()}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  content: {
    ...LEAVES_ONLY_SCROLLING,
    backgroundColor: rivuzeColorsV2.coreWhite,
    userSelect: 'none',
  },
  beneath: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  atLeft: { left: 0 },
  atRight: { right: 0 },
});
