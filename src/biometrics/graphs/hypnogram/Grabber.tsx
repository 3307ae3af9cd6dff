import { DateTime } from 'luxon';
import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { hourMinuteMeridiem } from '#ui/biometrics';
import { IcoHypnogramGrabber } from '#ui/icons';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { EDGE_WIDTH, GRABBER_WIDTH, HANDLE_HEIGHT, TIMES_HEIGHT } from './measures';
import type { Side } from './moveGrabber';
import type { GrabberControls } from './useGrabbers';

interface GrabberProps {
  side: Side;
  /** The grabber's time, in milliseconds. */
  time: number;
  /** The distance from the grabber's own end of the night, in points. */
  offset: number;
  controls: GrabberControls;
}

const DIRECTIONS: Partial<Record<string, number>> = {
  earlier: -1,
  later: 1,
  ArrowLeft: -1,
  ArrowRight: 1,
};

const ICON_SIZE = 20;

function useDragging({ grab, drag, drop }: GrabberControls): ViewProps {
  const grabbedAt = useRef(0);

  return {
    onStartShouldSetResponder: () => true,
    onResponderGrant({ nativeEvent }) {
      grabbedAt.current = nativeEvent.pageX;
      grab();
      // Keeps Android's scroll view from taking the finger.
      return true;
    },
    onResponderMove: ({ nativeEvent }) => drag(nativeEvent.pageX - grabbedAt.current),
    onResponderTerminationRequest: () => false,
    onResponderRelease: drop,
    onResponderTerminate: drop,
  };
}

/** A time, a line across the lanes and a handle. All of it can be dragged. */
export function Grabber({ side, time, offset, controls }: GrabberProps) {
  const dragging = useDragging(controls);
  const text = hourMinuteMeridiem(new Date(time).toISOString());
  const spoken = formatTime(DateTime.fromMillis(time));
  const own = side === 'start' ? left : right;

  function step(action: string) {
    const direction = DIRECTIONS[action];
    if (direction) controls.step(direction);
  }

  return (
    <View
      {...dragging}
      style={[styles.grabber, own.grabber, { transform: [{ translateX: offset }] }]}
    >
      <RivuzeText accessibilityLabel={text} allowFontScaling={false} style={styles.time}>
        {text}
      </RivuzeText>
      <View style={styles.line} />
      <View
        onKeyDown={({ nativeEvent }) => step(nativeEvent.key)}
        accessible
        focusable
        role="button"
        aria-label={getString(`night_${side}`, { time: spoken })}
        accessibilityActions={[
          { name: 'earlier', label: getString('move_earlier') },
          { name: 'later', label: getString('move_later') },
        ]}
        onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
        style={[styles.handle, own.handle]}
      >
        <IcoHypnogramGrabber
          width={ICON_SIZE}
          height={ICON_SIZE}
          color={rivuzeColorsV2.coreWhite}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grabber: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: GRABBER_WIDTH,
    paddingBottom: HANDLE_HEIGHT - EDGE_WIDTH,
    userSelect: 'none',
  },
  time: {
    ...rivuzeFontsV2.small,
    height: TIMES_HEIGHT,
    paddingHorizontal: rivuzeSpacing.micro,
    color: rivuzeColorsV2.brand700,
  },
  line: { flex: 1, width: rivuzeSpacing.micro, backgroundColor: rivuzeColorsV2.brand600 },
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: EDGE_WIDTH,
    height: EDGE_WIDTH,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.brand600,
  },
});

const left = StyleSheet.create({
  grabber: { left: 0, alignItems: 'flex-end' },
  handle: { borderTopRightRadius: 0 },
});

const right = StyleSheet.create({
  grabber: { right: 0, alignItems: 'flex-start' },
  handle: { borderTopLeftRadius: 0 },
});
