import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

import { Grabber } from './Grabber';
import { GRABBER_WIDTH, HANDLE_HEIGHT, TIMES_HEIGHT } from './measures';
import type { Span } from './moveGrabber';
import { type GrabberListeners, useGrabbers } from './useGrabbers';

interface GrabberOverlayProps extends GrabberListeners {
  night: Span;
  swimLaneWidth: number;
}

/** Both grabbers, and a veil over what each has cut off. A drag redraws only this layer. */
export function GrabberOverlay({ night, swimLaneWidth, ...listeners }: GrabberOverlayProps) {
  const { chosen, grabberLeftVal, grabberRightVal, controlsOf } = useGrabbers(
    night,
    swimLaneWidth,
    listeners,
  );

  return (
    <>
      <View style={[styles.veil, { left: GRABBER_WIDTH, width: grabberLeftVal }]} />
      <Grabber
        side="start"
        time={chosen.start}
        offset={grabberLeftVal}
        controls={controlsOf('start')}
      />
      <View style={[styles.veil, { right: GRABBER_WIDTH, width: -grabberRightVal }]} />
      <Grabber side="end" time={chosen.end} offset={grabberRightVal} controls={controlsOf('end')} />
    </>
  );
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    top: TIMES_HEIGHT,
    bottom: HANDLE_HEIGHT,
    backgroundColor: rivuzeColorsV2.core100,
    opacity: 0.8,
    pointerEvents: 'none',
  },
});
