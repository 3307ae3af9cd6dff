import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate, usePageHandle } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

import { combineAdherenceDates } from '../../assessments/correctives';
import type { SessionDataResult } from '../../base/records';
import { RivuzeSkeletonLoadingCircle } from '../../views/controls';
import {
  BraskHeroScore,
  FITNESS_METRICS,
  getScoreData,
  getSelectedSessionScore,
  getValueOfMetric,
  type ShownAssessment,
} from '../../views/scores';
import { BraskProgramHighlights, createProgramHighlightsProps } from './BraskProgramHighlights';
import { getNotableChanges } from './getNotableChanges';
import {
  BraskInsightsCardCarousel,
  BraskResultsSummaryDescription,
  BraskScoreBarWidget,
  BraskScoreCardCarousel,
  NextStepsWidget,
} from './widgets';

function MovementSummary({ isLoading, score, results, barData }: ShownAssessment) {
  return (
    <View style={styles.summary}>
      <RivuzeSkeletonLoadingCircle width={RING_WIDTH} loading={isLoading}>
        <BraskHeroScore
          score={score}
          scoreFontSize={30}
          width={RING_WIDTH}
          onPressScore={() =>
            navigate('BraskAssessmentOverviewPage', {
              latestUserScore: getSelectedSessionScore(undefined, results),
            })
          }
        />
      </RivuzeSkeletonLoadingCircle>
      <View style={styles.bars}>
        <BraskScoreBarWidget data={barData} />
      </View>
    </View>
  );
}

function AboutYourScore({ isLoading, selected, previous }: ShownAssessment) {
  const scoreDetails = useMemo(() => {
    if (isLoading || !selected) return [];
    return FITNESS_METRICS.map((metric) =>
      getScoreData(
        metric,
        getValueOfMetric(selected.sessionSummary, metric),
        previous ? getValueOfMetric(previous.sessionSummary, metric) : null,
      ),
    );
  }, [isLoading, selected, previous]);

  return <BraskScoreCardCarousel scoreDetails={scoreDetails} />;
}

interface Comparison {
  selected: SessionDataResult;
  previous: SessionDataResult;
}

function NotableChanges({ selected, previous }: Comparison) {
  const insights = useMemo(() => getNotableChanges(selected, previous), [selected, previous]);
  return insights.length > 0 && <BraskInsightsCardCarousel insights={insights} />;
}

/** Shows everything about an assessment. */
export function ResultsSections(shown: ShownAssessment) {
  // While the result is loading, the known one is another.
  const { selected, previous }: Partial<ShownAssessment> = shown.isLoading ? {} : shown;
  const page = usePageHandle();
  const userName = useStoreSelector(({ braskDomain }) => braskDomain?.username);
  const days = useStoreSelector(({ braskDomain }) => braskDomain?.recommendations);
  const adherenceDates =
    days?.correctiveSessionDates &&
    combineAdherenceDates(
      days.correctiveSessionDates,
      days.manualAdherenceDates,
      days.workoutSessionDates,
    );

  return (
    <>
      <MovementSummary {...shown} />
      <RivuzeFixedSkeletonLoading
        loading={shown.isLoading}
        lines={3}
        width="100%"
        height={rivuzeSpacing.base}
        containerStyle={styles.words}
      />
      {selected && (
        <BraskResultsSummaryDescription
          lastSessionDataResult={selected}
          preLastSessionDataResult={previous}
          adherenceDates={adherenceDates}
          userName={userName}
        />
      )}
      <AboutYourScore {...shown} />
      {selected && previous && <NotableChanges selected={selected} previous={previous} />}
      {selected && previous && adherenceDates && (
        <BraskProgramHighlights
          {...createProgramHighlightsProps(selected, previous, adherenceDates)}
        />
      )}
      {selected && (
        <NextStepsWidget
          onSeeProgramDetails={() =>
            page.popTo('BraskMainPageWrapper', { pageToShow: 'DomainPage' })
          }
        />
      )}
    </>
  );
}

const RING_WIDTH = 120;

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  bars: { flex: 1 },
  words: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingBottom: rivuzeSpacing.medium },
});
