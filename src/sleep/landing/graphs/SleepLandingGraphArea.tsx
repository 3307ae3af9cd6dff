import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import { BiometricGraph } from '#biometrics/graphs';
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeHypnogramLaneControls } from '#ui/biometrics';
import { RivuzeContentProcessingFadeAnimation } from '#ui/layout';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

import type { SleepSummarySchema } from '../../data/summary';
import { createHypnogramStageConfigs } from '../night';
import type { RenderState, SleepLandingDataProps } from '../period';
import { SleepLandingEmptyGraph } from './empty/SleepLandingEmptyGraph';
import { SCORE_BARS } from './graphTable';
import { LandingGraphTitle } from './LandingGraphTitle';
import { graphDataPointsGetter } from './sections/graphDataPointsGetter';
import { SleepLandingFallbackGraphWeekMonth } from './SleepLandingFallbackGraphWeekMonth';

interface SleepLandingGraphAreaProps {
  timeWindow: TimeWindow;
  sleepSummarySchema: SleepSummarySchema | null;
  isLoading: boolean;
  /** The night's stages. Only a day has them. */
  sleepArchitecture: SleepLandingDataProps['sleepArchitecture'];
  /** The scores of a week or a month. */
  heroGraphDataFeature: SleepLandingDataProps['heroGraphData'];
  renderState: RenderState;
  /** The night is being worked out. */
  showProcessingAnimation: boolean;
  /** Is given the function that closes the popover of a night's stages. */
  setParentViewResponderCallback: (dismiss: () => void) => void;
  /** Stops the page from scrolling while a finger is on the graph. */
  setParentScrollViewEnabled: (isEnabled: boolean) => void;
}

const STAGES = createHypnogramStageConfigs();
const ASLEEP_AND_AWAKE = createHypnogramStageConfigs([], undefined, true);

const getTimesAsleep = graphDataPointsGetter('SleepDurationDataPoints');

function chooseGraph(props: SleepLandingGraphAreaProps): ReactElement | null {
  const { timeWindow, sleepSummarySchema, isLoading, sleepArchitecture: night } = props;
  if (night?.intervals?.length) {
    return (
      <BiometricGraph
        graphType="hypnogram"
        data={night}
        stages={night.isSimplifiedSession ? ASLEEP_AND_AWAKE : STAGES}
        setRequestDismiss={props.setParentViewResponderCallback}
        onDraggingChange={(isDragging) => props.setParentScrollViewEnabled(!isDragging)}
      />
    );
  }

  const scores = valueOf(props.heroGraphDataFeature);
  if (scores?.some(({ y }) => y !== null)) {
    return (
      <>
        <LandingGraphTitle biometric="score" />
        <BiometricGraph {...SCORE_BARS} data={scores} timeWindow={timeWindow} />
      </>
    );
  }
  if (!getTimesAsleep(sleepSummarySchema)?.length) return null;
  return <SleepLandingFallbackGraphWeekMonth {...{ timeWindow, sleepSummarySchema, isLoading }} />;
}

const LANES = {
  lines: 4,
  height: RivuzeHypnogramLaneControls.swimLaneHeight,
  lineSpacing: RivuzeHypnogramLaneControls.swimLaneSpacing,
};

/** Whether there is a night. For some, the service knows the length but no stages. */
const isNightKnown = (schema: SleepSummarySchema | null) =>
  schema?.type === 'D' && !!valueOf(schema.data.biometrics.SleepDuration)?.value;

/** A night's stages, or a bar for each night of a week or a month. */
export function SleepLandingGraphArea(props: SleepLandingGraphAreaProps) {
  const graph = chooseGraph(props);
  const isExpected = props.isLoading || props.showProcessingAnimation;
  const isWaiting = graph ? props.renderState === 'simple' : isExpected;

  return (
    <RivuzeContentProcessingFadeAnimation
      destinationView={isWaiting ? 'processing' : 'default'}
      renderProcessingView={() => (
        <RivuzeFixedSkeletonLoading loading {...LANES} loadingContainerStyle={styles.lanes} />
      )}
      renderDefaultView={() =>
        graph ??
        (!isWaiting && !isNightKnown(props.sleepSummarySchema) && (
          <SleepLandingEmptyGraph granularity={props.timeWindow.granularity} />
        ))
      }
    />
  );
}

const styles = StyleSheet.create({ lanes: { marginHorizontal: rivuzeSpacing.outsideGutter } });
