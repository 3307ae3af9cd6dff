/*
 * Lets a developer open the programs' sheets and widgets one at a time with sample data. Every
 * demo sits in a DebugExpandableButton, which mounts it on opening and unmounts it on closing.
 * That is why the sheets get a constant isVisible, and why their dismiss callbacks are the close
 * function from the button. Demos without such a callback are closed by pressing their button
 * again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AdherenceBottomSheet, AudioDJBottomSheet } from '#programs/adherence';
import { RelatedLabsWidget } from '#programs/cards';
import {
  CelebrationBottomSheet,
  MetricsCarousel,
  UnderstandingResultsBottomSheet,
} from '#programs/results';
import { SessionResultsBottomSheet } from '#programs/workouts';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { DebugExpandableButton } from '../parts/DebugExpandableButton';
import { METRIC_DATA_SAMPLES } from '../samples/metricData';
import { getTestMetric, getTestProgramComponent } from '../samples/programs';
import { getTestUserExperimentWrapper } from '../samples/userExperiments';
import { LabImages } from './LabImages';

/**
 * Kept outside the component so that the widget gets the same array at each render.
 */
const RELATED_DOMAINS = ['ACTIVITY', 'NUTRITION'] as const;

/**
 * Draws the same program once for every metric sample, so that the variants can be compared below
 * each other.
 */
function ResultsMetricCards() {
  // The function itself is passed, not its result, so the sample is built once on mounting. It
  // depends on the current time and would otherwise be rebuilt at each render.
  const [userExperiment] = useState(getTestUserExperimentWrapper);
  // The metric's key is set to that of the sample data, ModerateSummary, in place of the default
  // SleepScore. The given list replaces the default primary metrics entirely.
  const program = getTestProgramComponent({
    domain: 'ACTIVITY',
    primaryMetrics: [getTestMetric({ key: 'ModerateSummary' })],
  });
  // Captions serve as React keys too, so each sample needs its own.
  return METRIC_DATA_SAMPLES.map(({ caption, data }) => (
    <View key={caption}>
      <RivuzeText style={styles.caption}>{caption}</RivuzeText>
      <MetricsCarousel
        userExperiment={userExperiment}
        relatedCatalogExperiment={program}
        primaryMetricData={data}
        secondaryMetricsData={[]}
        metricsLoading={false}
      />
    </View>
  ));
}

/** Shows the programs' sheets and widgets with sample data. */
export const ComponentDemos = () => (
  <>
    <DebugExpandableButton
      testID="celebrationBottomSheet"
      buttonTitle="Load Celebration BottomSheet"
    >
      {(close) => (
        <CelebrationBottomSheet
          isVisible
          onClick={close}
          totalCompletedLabs={1}
          labDomain="MINDFULNESS"
        />
      )}
    </DebugExpandableButton>
    <DebugExpandableButton testID="adherenceBottomSheet" buttonTitle="Load Adherence BottomSheet">
      {(close) => (
        <AdherenceBottomSheet
          isVisible
          onDismiss={close}
          userExperimentWrapper={getTestUserExperimentWrapper()}
          catalogExperiment={getTestProgramComponent()}
          adherenceQuestion="This is a very important question"
        />
      )}
    </DebugExpandableButton>
    <DebugExpandableButton
      testID="sessionResultsBottomsheet"
      buttonTitle="Show session results bottom sheet"
    >
      {(close) => <SessionResultsBottomSheet isVisible contentId="123" onDismiss={close} />}
    </DebugExpandableButton>
    <DebugExpandableButton
      testID="understandingResultsBottomSheet"
      buttonTitle="Load Understanding Results BottomSheet"
    >
      {(close) => <UnderstandingResultsBottomSheet isVisible onDismiss={close} />}
    </DebugExpandableButton>
    <DebugExpandableButton testID="audioDJ" buttonTitle="Show audio DJ bottomsheet">
      {(close) => <AudioDJBottomSheet isVisible onDismiss={close} />}
    </DebugExpandableButton>
    <DebugExpandableButton testID="allLabImages" buttonTitle="Show all lab images">
      {(close) => <LabImages onClose={close} />}
    </DebugExpandableButton>
    <DebugExpandableButton testID="allLabRelated" buttonTitle="Show related labs widget">
      {() => <RelatedLabsWidget domains={RELATED_DOMAINS} embeddedPageName="MyDomainPage" />}
    </DebugExpandableButton>
    <DebugExpandableButton
      testID="metricCardWithBaselineData"
      buttonTitle="Show results metric cards"
    >
      {() => <ResultsMetricCards />}
    </DebugExpandableButton>
  </>
);

/**
 * Defined after the components that use it, which works because they read it only when rendering,
 * after the module has been evaluated.
 */
const styles = StyleSheet.create({
  caption: { marginHorizontal: rivuzeSpacing.outsideGutter, marginVertical: rivuzeSpacing.small },
});
