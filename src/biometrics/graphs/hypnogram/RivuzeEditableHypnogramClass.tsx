import { DateTime } from 'luxon';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  createRivuzeHypnogramTicks,
  getLaneTop,
  type HypnogramData,
  type HypnogramStage,
} from '#ui/biometrics';

import { GrabberOverlay } from './GrabberOverlay';
import { GRABBER_WIDTH, HANDLE_HEIGHT, TIMES_HEIGHT } from './measures';
import type { Side, Span } from './moveGrabber';
import { NightDrawing } from './NightDrawing';

export interface EditableHypnogramMetrics {
  onLeftHandleDragInteractionEvent: () => void;
  onLeftHandleDropInteractionEvent: () => void;
  onRightHandleDragInteractionEvent: () => void;
  onRightHandleDropInteractionEvent: () => void;
}

export interface GrabberInterval {
  startTime: DateTime;
  endTime: DateTime;
}

interface RivuzeEditableHypnogramProps {
  /** The grabbers start at the ends of this night, and can't leave it. */
  data: HypnogramData | null | undefined;
  stages: readonly HypnogramStage[];
  /** The widths of the graph and of its lanes, from `calculateEditableHypnogramWidth`. */
  hypnogramWidth: number;
  swimLaneWidth: number;
  /** Called when a grabber has come to rest at another time. */
  onGrabberIntervalChanged: (interval: GrabberInterval) => void;
  editableHypnogramMetrics?: EditableHypnogramMetrics;
  /** The page around should not scroll while a grabber is held. */
  onDraggingChange?: (isDragging: boolean) => void;
  testID?: string;
}

const FEWEST_INTERVALS_WITH_TICKS = 2;
const HANDLES = { start: 'Left', end: 'Right' } as const;

/** A night with a grabber at each end, to move its start and its end. */
export function RivuzeEditableHypnogramClass(props: RivuzeEditableHypnogramProps) {
  const { data, stages, editableHypnogramMetrics: metrics } = props;
  const swimLaneWidth = Math.min(props.swimLaneWidth, props.hypnogramWidth);
  const intervals = data?.intervals;
  const ticks = useMemo(
    () => createRivuzeHypnogramTicks(intervals, swimLaneWidth),
    [intervals, swimLaneWidth],
  );

  const [first] = ticks;
  const last = ticks.at(-1);
  const night = first && last && { start: Date.parse(first.iso), end: Date.parse(last.iso) };
  const hasTicks = (intervals?.length ?? 0) >= FEWEST_INTERVALS_WITH_TICKS;
  const size = {
    width: swimLaneWidth + 2 * GRABBER_WIDTH,
    height: TIMES_HEIGHT + getLaneTop(stages.length) + HANDLE_HEIGHT,
  };

  function handleGrab(side: Side) {
    props.onDraggingChange?.(true);
    metrics?.[`on${HANDLES[side]}HandleDragInteractionEvent`]();
  }

  function handleDrop(side: Side) {
    props.onDraggingChange?.(false);
    metrics?.[`on${HANDLES[side]}HandleDropInteractionEvent`]();
  }

  function handleChange({ start, end }: Span) {
    props.onGrabberIntervalChanged({
      startTime: DateTime.fromMillis(start),
      endTime: DateTime.fromMillis(end),
    });
  }

  return (
    <View testID={props.testID} style={[styles.container, size]}>
      <NightDrawing {...{ data, stages, swimLaneWidth }} ticks={hasTicks ? ticks : []} />
      {night && (
        <GrabberOverlay
          // Another night starts over, but the same night, read again, keeps the chosen times.
          key={`${night.start} ${night.end}`}
          night={night}
          swimLaneWidth={swimLaneWidth}
          onGrab={handleGrab}
          onDrop={handleDrop}
          onChange={handleChange}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'center', alignItems: 'center', paddingTop: TIMES_HEIGHT },
});
