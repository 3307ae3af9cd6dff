import { useMemo } from 'react';
import { View } from 'react-native';

import { AdherenceBottomSheet } from '#programs/adherence';
import {
  getString,
  useLabDomain,
  type ProgramComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import { RelatedLabsWidget } from '#programs/cards';
import {
  convertDurationToDays,
  parseResultsData,
  successfulCompletedDomainCountsSelector,
} from '#programs/data';
import { RenderErrorWrapper } from '#programs/page-parts';

import { CelebrationBottomSheet } from './CelebrationBottomSheet';
import { MetricsCarousel } from './metrics/MetricsCarousel';
import { ProgramMedia } from './ProgramMedia';
import { HeroBlock } from './summary/HeroBlock';
import { HeroCarousel } from './summary/HeroCarousel';
import { SummaryCardGraph } from './SummaryCardGraph';
import { useResultSheets } from './useResultSheets';

interface ResultsProps {
  wrapper: UserExperimentWrapper;
  program: ProgramComponents;
  isLoading: boolean;
}

/** Shows what the program has changed, as a comparison and day by day. */
function Results({ wrapper, program, isLoading }: ResultsProps) {
  const { userExperimentInstance: instance, adherence, results } = wrapper;
  const [primaryMetric] = program.primaryMetrics;
  const days = convertDurationToDays(program.duration);
  const data = useMemo(
    () =>
      results &&
      parseResultsData(
        instance.startTime,
        days,
        program.primaryMetrics[0],
        program.secondaryMetrics,
        results,
        adherence,
      ),
    [instance.startTime, days, program, results, adherence],
  );
  if (!primaryMetric || (!isLoading && !data)) return null;

  return (
    <>
      <MetricsCarousel
        userExperiment={wrapper}
        relatedCatalogExperiment={program}
        primaryMetricData={data?.primaryMetric}
        secondaryMetricsData={data?.secondaryMetrics ?? []}
        metricsLoading={isLoading}
      />
      <RenderErrorWrapper errorSource="RiDezResultsGraph" size="Small">
        <SummaryCardGraph
          program={instance}
          experimentDuration={days}
          primaryMetricName={primaryMetric.title}
          primaryMetricData={data?.primaryMetric}
          adherence={data?.adherence}
          loading={isLoading}
        />
      </RenderErrorWrapper>
    </>
  );
}

interface ResultsPageMainProps {
  /** The program with its present answers. */
  wrapper: UserExperimentWrapper;
  program: ProgramComponents;
  /** Whether everything that the service knows of the program has been loaded. */
  isLoaded: boolean;
}

/** Shows a program that has ended: how the person has kept to it, and what it has changed. */
export function ResultsPageMain(props: ResultsPageMainProps) {
  const { wrapper, program, isLoaded } = props;
  const { experimentId, expectedEndTime } = wrapper.userExperimentInstance;
  const completed = useLabDomain(successfulCompletedDomainCountsSelector);
  const { sheet, openAnswers, closeSheet } = useResultSheets(
    wrapper,
    program.collectionType,
    isLoaded,
  );

  return (
    <View>
      <HeroBlock experimentContent={program} userExperiment={wrapper} />
      <HeroCarousel
        totalCompletedExperiments={completed.programsTotalCount}
        domainCountMap={completed.programsDomainsCount}
        adherence={wrapper.adherence}
        experimentDurationInDays={convertDurationToDays(program.duration)}
        experimentEndTime={expectedEndTime}
        experimentId={experimentId}
        adherenceCollectionType={program.collectionType}
        toggleAdherenceBottomSheet={openAnswers}
      />
      {wrapper.adherence?.rate.isAdhered && (
        <Results
          wrapper={wrapper}
          program={program}
          isLoading={!isLoaded && wrapper.results === undefined}
        />
      )}
      <ProgramMedia program={program} userExperiment={wrapper} shouldPause={sheet !== undefined} />
      <RelatedLabsWidget
        domains={[program.domain]}
        ownContentId={experimentId}
        embeddedPageName="RiDezResultsPage"
        title={getString('ridez_more_to_try')}
      />
      <CelebrationBottomSheet
        isVisible={sheet === 'celebration'}
        onClick={closeSheet}
        totalCompletedLabs={completed.programsTotalCount}
        labDomain={program.domain}
      />
      <AdherenceBottomSheet
        isVisible={sheet === 'adherence'}
        onDismiss={closeSheet}
        adherenceQuestion={program.adherencePrompt}
        userExperimentWrapper={wrapper}
        catalogExperiment={program}
      />
    </View>
  );
}
