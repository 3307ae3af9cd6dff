import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { safeGetPhoneWidth } from '#ui/base';
import { RivuzeHypnogramControls, SegmentPopover } from '#ui/biometrics';
import { rivuzeSpacing } from '#ui/tokens';

import type { TimeInterval } from '../../data/summary';
import { sleepLocalization } from '../../strings';
import type { LightDisturbancePopoverInfo } from './environmentalIntervalTouches';
import { LightDisturbancesDayGraph } from './LightDisturbancesDayGraph';
import { positionLightDisturbances, type NightOfStages } from './positionLightDisturbances';

export interface LightDisturbancesDayGraphProps {
  environmentalData?: { intervals: readonly TimeInterval[] };
  hypnogramData?: NightOfStages;
  intervalColor: string;
  /** Whether the time awake is drawn as well. The lanes then have no names: they need a legend. */
  shouldShowAwakeGraph: boolean;
  /** Is given the function that closes the popover. */
  setRequestDismiss?: (dismiss: () => void) => void;
  testID?: string;
}

/** Shows when a light was on in the night. A touch tells about one of these times. */
export function LightDisturbancesDayGraphWithPopover({
  environmentalData,
  hypnogramData,
  setRequestDismiss,
  ...graph
}: LightDisturbancesDayGraphProps) {
  const [width, setWidth] = useState(() => safeGetPhoneWidth() - 2 * rivuzeSpacing.outsideGutter);
  const [popover, setPopover] = useState<LightDisturbancePopoverInfo>();
  useEffect(() => setRequestDismiss?.(() => setPopover(undefined)), [setRequestDismiss]);

  const { intervals, blips } = hypnogramData ?? {};
  const lightTimes = environmentalData?.intervals;
  const night = useMemo(
    // Without readings, nobody can tell whether it was dark.
    () => (lightTimes && intervals && blips ? { intervals, blips } : undefined),
    [lightTimes, intervals, blips],
  );
  // With the time awake, the lights' times lie below those of the night's stages.
  const laneLeft = graph.shouldShowAwakeGraph ? 0 : RivuzeHypnogramControls.swimLaneLeftOffset;
  const lights = useMemo(
    () =>
      lightTimes && night ? positionLightDisturbances(lightTimes, night, [laneLeft, width]) : [],
    [lightTimes, night, laneLeft, width],
  );

  // The page may show another night by now.
  const picked = lights.find(
    ({ startTimeIso }) => startTimeIso === popover?.lightDisturbanceInterval.startTimeIso,
  );

  return (
    <View style={styles.container}>
      <View
        testID="popover-container"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {popover && picked && (
          <SegmentPopover
            segment={{
              title: sleepLocalization.getString(
                'sleep_landing_environment_summary_row_light_disruption_popover_title',
              ),
              color: picked.stageColor,
              startTime: picked.startTimeIso,
              endTime: picked.endTimeIso,
              duration: picked.endTimeMs - picked.startTimeMs,
            }}
            x={popover.x}
            parentWidth={width}
          />
        )}
      </View>
      <LightDisturbancesDayGraph
        {...graph}
        lights={lights}
        night={night}
        width={width}
        laneLeft={laneLeft}
        onPopoverRequest={setPopover}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch', paddingHorizontal: rivuzeSpacing.outsideGutter },
});
