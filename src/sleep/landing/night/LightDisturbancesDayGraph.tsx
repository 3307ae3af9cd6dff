import { DateTime } from 'luxon';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeHypnogramClass, type HypnogramData, type HypnogramStage } from '#ui/biometrics';
import { formatTime } from '#ui/strings';
import { rivuzeColorsV2 } from '#ui/tokens';

import { sleepLocalization } from '../../strings';
import {
  useEnvironmentalIntervalTouchResponder,
  type PopoverRequest,
} from './environmentalIntervalTouches';
import {
  findNight,
  type NightOfStages,
  type PositionedLightDisturbanceInterval,
} from './positionLightDisturbances';

const { getString } = sleepLocalization;

type Lights = readonly PositionedLightDisturbanceInterval[];

interface LightDisturbancesDayGraphProps {
  lights: Lights;
  /** Without a night, only the empty lanes show. */
  night: NightOfStages | undefined;
  width: number;
  /** Where the lanes begin. Their names stand before it, if there is room. */
  laneLeft: number;
  intervalColor: string;
  shouldShowAwakeGraph: boolean;
  /** This must stay the same function, or the graph is drawn again. */
  onPopoverRequest: PopoverRequest;
  testID?: string;
}

/** The graph draws only marks: the night's own stages have no lane. */
function createDrawing(lights: Lights, night: NightOfStages | undefined): HypnogramData | null {
  const span = night && findNight(night);
  if (!span) return null;

  const startTime = new Date(span.start).toISOString();
  const endTime = new Date(span.end).toISOString();
  return {
    intervals: [{ stage: 'Night', startTime, endTime }],
    blips: [
      ...lights.map(({ startTimeIso, endTimeIso }) => ({
        stage: 'LightOn',
        startTime: startTimeIso,
        endTime: endTimeIso,
      })),
      ...[...night.intervals, ...night.blips].filter(({ stage }) => stage === 'Wake'),
    ],
  };
}

function createLanes(intervalColor: string, shouldShowAwakeGraph: boolean): HypnogramStage[] {
  const lights = {
    stage: 'LightOn',
    title: getString('biometric_sleep_graph_label_light_disturbances'),
    intervalColor,
  };
  const awake = {
    stage: 'Wake',
    title: getString('biometric_sleep_graph_label_awake_time'),
    intervalColor: rivuzeColorsV2.core600,
  };
  return shouldShowAwakeGraph ? [lights, awake] : [lights];
}

function describe(lights: Lights, isNightKnown: boolean): string {
  if (!isNightKnown) return getString('sleep_score_no_data_accessibility_label');
  if (lights.length === 0) return getString('sleep_light_disturbances_graph_none');

  const times = lights.map(({ startTimeMs, endTimeMs }) =>
    [startTimeMs, endTimeMs].map((time) => formatTime(DateTime.fromMillis(time))).join(' – '),
  );
  return `${getString('biometric_sleep_graph_label_light_disturbances')}: ${times.join(', ')}`;
}

/** A memo, so that the graph isn't drawn again while a finger moves along it. */
export const LightDisturbancesDayGraph = memo(function LightDisturbancesDayGraph(
  props: LightDisturbancesDayGraphProps,
) {
  const { lights, night, width, laneLeft, intervalColor, shouldShowAwakeGraph } = props;
  const data = useMemo(() => createDrawing(lights, night), [lights, night]);
  const stages = useMemo(
    () => createLanes(intervalColor, shouldShowAwakeGraph),
    [intervalColor, shouldShowAwakeGraph],
  );
  const handlers = useEnvironmentalIntervalTouchResponder(lights, props.onPopoverRequest);

  return (
    <View
      {...handlers}
      testID={props.testID}
      accessible
      role="img"
      aria-label={describe(lights, data !== null)}
    >
      {/* A mark that is drawn anew would take the browser's touch along. */}
      <View style={styles.untouchable}>
        <RivuzeHypnogramClass
          hypnogramWidth={width}
          swimLaneWidth={Math.max(0, width - laneLeft)}
          stages={stages}
          data={data}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none', userSelect: 'none' },
});
